/*
 * Keeps a player's tournament score, points and battle counts. Daily counts should be read through
 * of, which on a new day restores three free battles and clears paidCount; bought battles carry
 * over.
 */
#pragma once
#include "../game.h"
#include "calendar.h"

// The player's standing in the martial tournament.
struct BudokaiStanding {
    static constexpr const char* name = "budokai";
    static constexpr int32_t BATTLES = 3;  // of each day
    int32_t score = 0, points = 0, freeBattles = BATTLES, boughtBattles = 0, paidCount = 0, matches = 0, day = 0;
    void fields(Fields& f) { f(score, points, freeBattles, boughtBattles, paidCount, matches, day); }

    static BudokaiStanding& of(Player& player) {
        auto& own = player.record<BudokaiStanding>();
        if (Calendar::isNewDay(own.day)) {
            own.freeBattles = BATTLES;
            own.paidCount = 0;
        }
        return own;
    }
};
