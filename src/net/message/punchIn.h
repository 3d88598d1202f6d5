/*
 * Three requests, for the state, a punch and a reward, stand beside a single reply, which carries
 * the days, the run in a row and the state of its prize.
 */
#pragma once
#include "net/wire/message.h"

// Punching in on seven days.

using CG_PUNCH_INFOMessage = Empty<11500>;
struct CG_DO_PUNCHMessage {
    static constexpr int type = 11501;
    int32_t day = 0;
    void fields(Fields& f) { f(day); }
};
struct CG_GET_PUNCH_REWARDMessage {
    static constexpr int type = 11502;
    // The second number still goes through fields, so leaving it out would shorten the request.
    int32_t kind = 1, unused = 0;
    void fields(Fields& f) { f(kind, unused); }
};

struct PunchDay {
    static constexpr int32_t OPEN = 1;
    int32_t status = OPEN;  // any other: punched
    int32_t order = 0;
    void fields(Fields& f) { f(status, order); }
};
struct GC_PUNCH_INFOMessage {
    static constexpr int type = 11503;
    // TAKEN is 2 and NOT_YET 3. Starting from NOT_YET keeps an unfilled reply from offering a
    // prize.
    enum State : int32_t { READY = 1, TAKEN, NOT_YET };
    int32_t flag = 0;
    int32_t day = 0, daysInARow = 0;
    int32_t dayNum = 0, state = NOT_YET;  // of the prize for so many days in a row
    std::vector<PunchDay> days{};
    std::vector<int32_t> specialGifts{};
    void fields(Fields& f) { f(flag, day, daysInARow, dayNum, state, days, specialGifts); }
};
