#pragma once
#include "draws.h"

struct Gamble {
    static constexpr const char* name = "gamble";
    int32_t coins = 300;  // which the comfort store takes
    int32_t day = 0;      // on which he last got tickets
    Winnings won;
    Long crazyUntil{};
    std::vector<int32_t> crazyTurns{0, 0, 0};  // by level
    void fields(Fields& f) { f(coins, day, won, crazyUntil, crazyTurns); }
};
