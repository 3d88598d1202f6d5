#pragma once
#include "net/message/claimState.h"

// Heroes for gold that is paid back over the following days.

struct CG_BUYHERO_INFOMessage {
    static constexpr int type = 11940;
    int32_t petId = 0;
    void fields(Fields& f) { f(petId); }
};
struct CG_BUYHERO_REWARDMessage {
    static constexpr int type = 11942;
    int32_t petId = 0;
    void fields(Fields& f) { f(petId); }
};
struct CG_BUYHERO_BUYMessage {
    static constexpr int type = 11943;
    int32_t petId = 0;
    void fields(Fields& f) { f(petId); }
};
struct HeroGoldBack {
    int32_t times = 0;  // the day
    int32_t gold = 0;
    ClaimState state{};
    void fields(Fields& f) { f(times, gold, state); }
};
struct BoughtHero {
    int32_t petId = 0;
    bool isGotHero = true;  // he is still to be bought
    int32_t gotGold = 0;
    void fields(Fields& f) { f(petId, isGotHero, gotGold); }
};
struct GC_BUYHERO_INFOMessage {  // answers all three
    static constexpr int type = 11941;
    int32_t heroID = 0;    // who stands behind an extra offer
    int32_t cooldown = 0;  // seconds
    std::vector<HeroGoldBack> receive{};
    std::vector<BoughtHero> bought{};
    int32_t freeRefreshes = 0;
    void fields(Fields& f) { f(heroID, cooldown, receive, bought, freeRefreshes); }
};

struct CG_EXTRA_HERO_REFRESHMessage {
    static constexpr int type = 32522;
    int32_t grade = 4;
    void fields(Fields& f) { f(grade); }
};
using GC_EXTRA_HERO_INFOMessage = Empty<32523>;
