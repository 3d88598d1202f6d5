#pragma once
#include "net/wire/message.h"

// The gift giver thanks for Q points spent. The server tells unasked when he has something.
struct GC_Get_Cost_QDian_ActInfoMessage {
    static constexpr int type = 11245;
    int32_t hasGift = 0;
    void fields(Fields& f) { f(hasGift); }
};

using CG_Get_Cost_QDian_RewardMessage = Empty<11246>;
using GC_Get_Cost_QDian_RewardMessage = Empty<11247>;
