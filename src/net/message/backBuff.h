#pragma once
#include "net/wire/message.h"

// What strengthens a player for a while after he has come back.
using CG_GET_BACKBUFF_STATEMessage = Empty<5704>;
struct GC_GET_BACKBUFF_STATEMessage {
    static constexpr int type = 5703;
    int32_t buffId = 0;  // 0: none
    int32_t seconds = 0;
    void fields(Fields& f) { f(buffId, seconds); }
};
