#pragma once
#include "net/wire/message.h"

// The bonus that one feature gives for some hours, and when to ask for the next.
using CG_RandomAct_InfoMessage = Empty<5510>;
struct GC_RandomAct_InfoMessage {
    static constexpr int type = 5511;
    int32_t activityId = 0, seconds = 0;
    void fields(Fields& f) { f(activityId, seconds); }
};
