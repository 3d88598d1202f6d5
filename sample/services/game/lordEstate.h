#pragma once
#include "../game.h"
#include "base/number.h"
#include "net/message/equipList.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

// What the services of the lord and of the workshops have in common.
struct LordItem {
    enum : int32_t {
        REFINE_STONE = 86,
        JEWEL_STONE = 8001,
        POTENTIAL_DUST,
        ELEMENT_TOKEN,
        SEAL_FRAGMENT,
        RESET_CARD,
        TALENT_PILL,
        BEAST_FOOD,
        ESSENCE,
        SOLDIER_SOUL,
        SOLDIER_ORDER,
        LAST = SOLDIER_ORDER
    };
};
struct LordPrizeKind {
    enum : int32_t {
        SOUL_STONE = 7,
        LORD_MATERIAL = 11,
        SKILL_BOOK = 13,
        PEERLESS_MATERIAL = 23,
        SPECIAL_MATERIAL = 25
    };
};

struct JewelPotentials {
    static constexpr const char* name = "jewelPotentials";
    std::vector<JewelryStateBean> all;
    void fields(Fields& f) { f(all); }
};

void clotheLord(Player&);   // in the gear that he wears from the beginning, with materials for it
void furnishLord(Player&);  // a veteran's jewels, and materials for all the workshops

int32_t lordGrade(Player&);                           // to which he has been reborn
int32_t lordForm(Player&);                            // that he wears
int32_t lordPvpSkill(Player&);                        // that he uses
std::vector<int32_t> wornBanners(Player&, Long uid);  // his own, or those of another one
// For the replay that begins next, which asks for both sides' banners.
void lendBanners(Player&, std::vector<int32_t> own, std::vector<int32_t> rivals);
inline int32_t held(Visit& visit, int32_t item) { return heldOf(visit.player, ITEM, item); }
std::vector<Prize> allHeld(Player&, int32_t kind);
bool lucky(int32_t percent);
int32_t anyBelow(size_t count);

template <class Reply>
void decline(Visit& visit, int32_t code = Refusal::FAILED) {
    visit.reply.refuse(Reply::type, code);
}
