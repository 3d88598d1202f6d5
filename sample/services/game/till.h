#pragma once
#include "../game.h"
#include "data/gift.h"
#include "net/message/shop.h"

// What the player has bought from the shop's table, paid in and spent. Packs and events read their states from it.
// A row's `limitNum` is how often it can be bought. The order `pay=500` stands for a payment of so much gold.
struct Till {
    static constexpr const char* name = "till";
    struct Bought {
        int32_t shopId = 0, count = 0, day = 0;  // of the last purchase, see Calendar
        void fields(Fields& f) { f(shopId, count, day); }
    };
    struct Daily {  // begins anew each day
        int32_t amount = 0, day = 0;
        int32_t today() const;
        void add(int32_t more);
        void fields(Fields& f) { f(amount, day); }
    };
    std::vector<Bought> bought;
    int32_t recharged = 0, spent = 0;
    Daily dailyRecharge, dailySpending;
    std::vector<Daily> daysOfSpending;

    const Bought* find(int32_t shopId) const;  // null: never bought
    int32_t count(int32_t shopId) const { return find(shopId) ? find(shopId)->count : 0; }
    int32_t rechargedToday() const { return dailyRecharge.today(); }
    int32_t spentToday() const { return dailySpending.today(); }
    int32_t spentUntil(Long end) const;  // a race's: what he spends on later days no longer counts
    void sell(int32_t shopId, int32_t count);
    void payIn(int32_t gold);
    void spend(int32_t gold);
    void fields(Fields& f) { f(bought, recharged, spent, dailyRecharge, dailySpending, daysOfSpending); }
};

// What a feature adds to the answer when one of its articles has been bought and paid.
struct OnPurchase {
    using Follow = std::function<void(Visit&, const CG_Shop_Buy_ItemMessage&)>;
    OnPurchase(std::initializer_list<int32_t> shopIds, Follow);
    static void tell(Visit&, const CG_Shop_Buy_ItemMessage&);
};

// Rewards that can be taken once, each by a number that its feature chooses, such as the reply's id and a tier.
struct Claims {
    static constexpr const char* name = "claims";
    struct Claim {
        int32_t feature = 0, reward = 0;
        void fields(Fields& f) { f(feature, reward); }
    };
    std::vector<Claim> taken;

    bool has(int32_t feature, int32_t reward) const;
    int32_t state(int32_t feature, int32_t reward, bool reached) const {  // 0 not yet, 1 ready, 2 taken
        return has(feature, reward) ? 2 : reached;
    }
    void fields(Fields& f) { f(taken); }
};
// Gives the prizes if they are due and not taken; else refuses with that reply. The caller adds the reply of success.
bool claim(Visit&, int replyType, int32_t reward, bool reached, const std::vector<Prize>&);

void recharge(Player&, int32_t gold);
void countRecharge(Player&, int32_t gold);  // with the VIP points and levels that it brings
