/*
 * Describes opening the watering panel, watering, and claiming the box afterwards. Here the totals
 * and the state come with the opening reply, as the reply to watering itself is empty.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// All players water together; afterwards each may open one box.

using CG_Act_Watering_OpenMessage = Empty<7780>;
struct GC_Act_Watering_OpenMessage {
    static constexpr int type = 7781;
    enum State : int32_t { WATERING, BOX_READY, BOX_OPENED };
    Long allWater{};
    // The state is kept as a plain number, which is 1 for BOX_READY and 2 for BOX_OPENED.
    int32_t myWater = 0, millisecondsLeft = 0, state = WATERING;
    void fields(Fields& f) { f(allWater, myWater, millisecondsLeft, state); }
};

using CG_Act_WateringMessage = Empty<7782>;
using GC_Act_WateringMessage = Empty<7783>;

using CG_Act_Watering_RewardMessage = Empty<7784>;
struct GC_Act_Watering_RewardMessage {
    static constexpr int type = 7785;
    std::vector<Prize> prizes{};
    void fields(Fields& f) { f(prizes); }
};
