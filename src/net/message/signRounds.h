#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// Two activities that reward coming back: rounds of seven days, and a board that the lord runs along.

using CG_SigninNew_OpenMessage = Empty<7786>;
struct GC_SigninNew_OpenMessage {
    static constexpr int type = 7787;
    enum DayState : int32_t { TO_COME, TO_SIGN, MISSED, SIGNED };
    Long start{}, end{};
    int32_t signedDays = 0;       // of all rounds
    std::vector<int32_t> days{};  // of this round, the first day first
    ClaimState prizeState{};
    void fields(Fields& f) { f(start, end, signedDays, days, prizeState); }
};
struct CG_SigninNew_SigninMessage {
    static constexpr int type = 7788;
    static constexpr int32_t PRIZE = 8;  // in the place of a day
    int32_t day = 0, kind = 1;
    void fields(Fields& f) { f(day, kind); }
};
struct GC_SigninNew_SigninMessage {
    static constexpr int type = 7789;
    int32_t day = 0, kind = 1;
    void fields(Fields& f) { f(day, kind); }
};

struct CG_RunSign_InfoMessage {
    static constexpr int type = 5450;
    enum Operation : int32_t { OPEN, GO, RUN };
    int32_t operation = OPEN;
    void fields(Fields& f) { f(operation); }
};
struct GC_RunSign_InfoMessage {
    static constexpr int type = 5451;
    struct Square {
        int32_t step = 0, state = 0;  // not 0: its gift has been taken
        void fields(Fields& f) { f(step, state); }
    };
    int32_t moved = 0, canGo = 0, canRun = 0, step = 0;
    std::string time{};
    std::vector<Square> squares{};
    void fields(Fields& f) { f(moved, canGo, canRun, step, time, squares); }
};
struct CG_RunSign_Award {
    static constexpr int type = 5452;
    int32_t step = 0;
    void fields(Fields& f) { f(step); }
};
struct GC_RunSign_AwardMessage {
    static constexpr int type = 5453;
    int32_t step = 0;
    void fields(Fields& f) { f(step); }
};
