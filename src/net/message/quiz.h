/*
 * Runs an attempt at a quiz: the panel shows where the player stands, the start brings the
 * questions, answers follow one by one, and the award is claimed last.
 */
#pragma once
#include "net/message/claimState.h"

using CG_ANSWER_OPENPANELMessage = Empty<13900>;
struct GC_ANSWER_OPENPANELMessage {
    static constexpr int type = 13901;
    int32_t right = 0;
    ClaimState awardState{};
    int32_t tries = 0;
    void fields(Fields& f) { f(right, awardState, tries); }
};

using CG_ANSWER_STARTMessage = Empty<13902>;
struct GC_ANSWER_STARTMessage {
    static constexpr int type = 13903;
    // Positions count from 1: with ids "7,12,30" and number 2, the question is 12, at index 1
    // after splitting.
    std::string ids;     // of the questions, between commas
    int32_t number = 1;  // of the one to answer: an attempt may be resumed
    int32_t right = 0;
    void fields(Fields& f) { f(ids, number, right); }
};

struct CG_ANSWER_SBMessage {
    static constexpr int type = 13904;
    int32_t choice = 0;  // from 1
    void fields(Fields& f) { f(choice); }
};
struct GC_ANSWER_SBMessage {
    static constexpr int type = 13905;
    int32_t right = 0;
    void fields(Fields& f) { f(right); }
};

using CG_ANSWER_AWARDMessage = Empty<13906>;
using GC_ANSWER_AWARDMessage = Empty<13907>;
