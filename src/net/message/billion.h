#pragma once
#include "net/wire/message.h"

// A red packet from a pool that all servers share; the pool itself comes from a side service, see SideBillion.
using CG_Act_Billion_OpenMessage = Empty<7166>;
struct GC_Act_Billion_OpenMessage {
    static constexpr int type = 7167;
    int32_t gold = 0;
    void fields(Fields& f) { f(gold); }
};
