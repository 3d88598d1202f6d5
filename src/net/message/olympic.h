/*
 * Asks for the rewards with an empty request, gets them as a list of state and prize, and then
 * operates on one of them by its entry number.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// The games: up to three rewards, each ready at its time.

struct OlympicEntry {
    ClaimState state{};
    Prize reward{};
    void fields(Fields& f) { f(state, reward); }
};
using CG_Olympic_InfoMessage = Empty<5585>;
struct GC_Olympic_InfoMessage {
    static constexpr int type = 5586;
    int32_t seconds = 0;
    std::vector<OlympicEntry> entries{};
    void fields(Fields& f) { f(seconds, entries); }
};
struct CG_Olympic_OperateMessage {
    static constexpr int type = 5587;
    int32_t entry = 0;
    void fields(Fields& f) { f(entry); }
};
// Repeats the entry but brings no new state, so the receiver has to update that one itself.
struct GC_Olympic_OperateMessage {
    static constexpr int type = 5588;
    int32_t entry = 0;
    void fields(Fields& f) { f(entry); }
};
