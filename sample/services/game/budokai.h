#pragma once
#include "../game.h"

// The player's standing in the martial tournament.
struct BudokaiStanding {
    static constexpr const char* name = "budokai";
    int32_t score = 520, points = 300, freeBattles = 3, boughtBattles = 0, paidCount = 0, matches = 0;
    void fields(Fields& f) { f(score, points, freeBattles, boughtBattles, paidCount, matches); }
};
