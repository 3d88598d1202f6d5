#pragma once
#include <span>

#include "../game.h"
#include "base/clock.h"
#include "data/row.h"
#include "net/message/bag.h"
#include "net/message/equipList.h"

// What the player holds besides money and heroes.
struct Stock {
    static constexpr const char* name = "stock";
    enum Place : int32_t { BAG = 1, TEMPORARY_BAG, ON_HERO, ON_LORD };  // of equipment and stacks

    struct Stack : BagStack {
        int32_t itemType = 0;  // the tab of the bag
        void fields(Fields& f) {
            BagStack::fields(f);
            f(itemType);
        }
    };
    std::vector<Stack> stacks{first()};
    std::vector<EquipItemBean> equipment{firstEquipment()};
    int32_t openNum = 24, lastId = 1000;
    Long lostAt = Long::of(epochMilliseconds() + 24 * 3'600'000);  // what he has left in the temporary bag

    int32_t openCells();  // of each tab: more once one holds more
    void add(int32_t itemType, int32_t code, int32_t num);
    EquipItemBean& addPiece(int32_t code, int32_t lv = 1, int32_t place = BAG);
    int64_t count(int32_t kind, int32_t code) const;  // by the kind that a prize names
    Stack* find(const Long& id);
    bool take(const Long& id, int32_t num);  // false: there are not so many
    void fields(Fields& f) { f(stacks, equipment, openNum, lastId, lostAt); }

private:
    static std::vector<Stack> first();
    static std::vector<EquipItemBean> firstEquipment();
};

// Rewards go into purse and bag. The client books some itself; of others it is told by give().
void grant(Player&, const std::vector<Prize>&);
void give(Visit&, const std::vector<Prize>&);
void award(Visit&, const std::vector<Prize>&);        // of these the client books the currencies itself
bool pay(Visit&, int32_t currency, int32_t price);    // 1 silver, 2 gold; false: too dear, and nothing has changed
bool pay(Visit&, const Prize& price);                 // the same for exploit too, and for whatever lies in the bag
bool payAll(Visit&, std::span<const Prize> price);    // all or nothing
int32_t heldOf(Player&, int32_t kind, int32_t code);  // in purse or bag
EquipItemBean* pieceOf(Player&, const Long& id);      // of his equipment; null: not his
void dropPiece(Player&, Long id);
