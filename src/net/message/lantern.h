/*
 * Carries the lantern event: its period, the count reached and the state of each tier's reward.
 * Lighting a lantern and claiming a tier are answered by empty replies, so new counts and states
 * are found only in the reply to the opening request.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// The lantern festival: three lanterns to light, and six tiers by their number.

using CG_Act_GoldMinus_OpenMessage = Empty<5394>;
struct GC_Act_GoldMinus_OpenMessage {
    static constexpr int type = 5395;
    Long start{}, end{};
    int32_t count = 0;
    std::vector<ClaimState> states{};
    void fields(Fields& f) { f(start, end, count, states); }
};
struct CG_Act_GoldMinus_EatActionMessage {
    static constexpr int type = 5396;
    int32_t lantern = 0;
    void fields(Fields& f) { f(lantern); }
};
using GC_Act_GoldMinus_EatActionMessage = Empty<5397>;
struct CG_Act_GoldMinus_AwardMessage {
    static constexpr int type = 5398;
    int32_t tier = 0;
    void fields(Fields& f) { f(tier); }
};
using GC_Act_GoldMinus_AwardMessage = Empty<5399>;
