#pragma once
#include "net/wire/message.h"

// The sign-in event of five days, with four columns of prizes of which three must be opened.

struct SignActCell {
    enum State : int32_t { LATER, READY, LOCKED, MISSED, SIGNED, LOCKED_AND_MISSED };
    int32_t sid = 0;  // ten times the day, plus the column from 1; the final prize is day 100
    int32_t state = LATER;
    void fields(Fields& f) { f(sid, state); }
};
using CG_SignAct_PanelMessage = Empty<5465>;
struct GC_SignAct_PanelMessage {
    static constexpr int type = 5466;
    Long time{};
    std::vector<SignActCell> cells{};
    void fields(Fields& f) { f(time, cells); }
};

template <int Type>
struct SignActOperation {
    static constexpr int type = Type;
    enum Kind : int32_t { OPEN = 1, SIGN };
    static constexpr int32_t FINAL_PRIZE = 1000;
    int32_t curType = SIGN;
    int32_t value = 0;  // the column; the day
    void fields(Fields& f) { f(curType, value); }
};
using CG_SignAct_OperateMessage = SignActOperation<5467>;
using GC_SignAct_OperateMessage = SignActOperation<5468>;
