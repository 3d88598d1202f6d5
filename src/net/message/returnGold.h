/*
 * Lays out the state of the returned gold and a claim without arguments, which therefore cannot
 * pick a day.
 */
#pragma once
#include "net/message/claimState.h"

// Gold that comes back over four days.
using CG_ReGold_InfoMessage = Empty<5577>;
struct GC_ReGold_InfoMessage {
    static constexpr int type = 5578;
    struct Day {
        int32_t gold = 0;
        ClaimState status{};
        void fields(Fields& f) { f(gold, status); }
    };
    // days travels apart from entries, so go through entries by its own size.
    int32_t daily = 0, days = 0, total = 0;
    ClaimState state{};
    Long millisecondsLeft{};
    std::vector<Day> entries{};
    void fields(Fields& f) { f(daily, days, total, state, millisecondsLeft, entries); }
};
using CG_ReGold_AwardMessage = Empty<5579>;
using GC_ReGold_AwardMessage = Empty<5580>;
