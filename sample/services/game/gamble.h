#pragma once
#include "draws.h"

struct Gamble {
    static constexpr const char* name = "gamble";
    int32_t coins = 300;  // which the comfort store takes
    Winnings won;
    Long crazyUntil{};
    std::vector<int32_t> crazyTurns{0, 0, 0};  // by level
    void fields(Fields& f) { f(coins, won, crazyUntil, crazyTurns); }
};
