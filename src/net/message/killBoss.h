/*
 * Carries the event in which generals are worn down by repeated attacks. Opening it brings the
 * fights left and the whole list of generals; attacks and claims then name one general by his
 * index. Their replies repeat that index, so each can be matched to its entry in the list.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// Kill the generals: each falls after a few blows, and leaves a reward.
using CG_KillTheGenerals_OpenMessage = Empty<9205>;
struct GC_KillTheGenerals_OpenMessage {
    static constexpr int type = 9206;
    struct General {
        int32_t index = 0, blood = 100;  // percent
        ClaimState state{};              // of his reward
        void fields(Fields& f) { f(index, blood, state); }
    };
    int32_t fightsLeft = 0;
    std::vector<General> generals{};
    void fields(Fields& f) { f(fightsLeft, generals); }
};
// Claim and attack have the same layout; the number makes them distinct types.
template <int Type>
struct AboutGeneral {
    static constexpr int type = Type;
    int32_t index = 0;
    void fields(Fields& f) { f(index); }
};
using CG_KillTheGenerals_RewardMessage = AboutGeneral<9207>;
struct GC_KillTheGenerals_RewardMessage {
    static constexpr int type = 9208;
    int32_t index = 0;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(index, items); }
};
using CG_KillTheGenerals_AttackMessage = AboutGeneral<9209>;
// Blood and fights left suffice to update one entry without asking for the list again.
struct GC_KillTheGenerals_AttackMessage {
    static constexpr int type = 9210;
    int32_t index = 0, blood = 0, fightsLeft = 0;
    void fields(Fields& f) { f(index, blood, fightsLeft); }
};
