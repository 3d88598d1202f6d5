#pragma once
#include "net/wire/message.h"

using CG_Act_Champion_OpenMessage = Empty<7776>;
struct GC_Act_Champion_OpenMessage {
    static constexpr int type = 7777;
    enum Team : int32_t { LEFT = 15, RIGHT };
    static constexpr int32_t GOODS[]{11077, 11078};  // the teams' packs in the shop's table
    Long start{}, end{};
    int32_t supported = 0, buyState = 0, claimState = 0, champion = 0;  // states: 0 not now, 1 open, 2 done
    void fields(Fields& f) { f(start, end, supported, buyState, claimState, champion); }
};
using CG_Act_Champion_RewardMessage = Empty<7774>;
using GC_Act_Champion_RewardMessage = Empty<7775>;
using GC_Act_Champion_BuyMessage = Empty<7778>;
