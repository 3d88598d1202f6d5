/*
 * Carries the tiers of today's spending gifts and the claims on them. The opening reply sets each
 * tier's state beside the progress made; a claim names a tier and a choice, and both start at 1.
 */
#pragma once
#include "net/message/claimState.h"

// Gifts for the gold that was spent today, see consumeData.
using CG_Act_Minus_OpenMessage = Empty<5356>;
struct GC_Act_Minus_OpenMessage {
    static constexpr int type = 5357;
    struct Tier {
        int32_t itemType = 0;  // the tier, from 1
        ClaimState status{};
        void fields(Fields& f) { f(itemType, status); }
    };
    Long millisecondsLeft{};
    int32_t reached = 0, spent = 0;
    std::vector<Tier> tiers{};
    void fields(Fields& f) { f(millisecondsLeft, reached, spent, tiers); }
};
struct CG_Act_Minus_AwardMessage {
    static constexpr int type = 5358;
    int32_t tier = 1, choice = 1;
    void fields(Fields& f) { f(tier, choice); }
};
using GC_Act_Minus_AwardMessage = Empty<5359>;
