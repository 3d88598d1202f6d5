#pragma once
#include "net/wire/message.h"

struct WishTreeWish {
    static constexpr int32_t READY = 1;
    int32_t giftId = 0, state = 0, wid = 0;
    void fields(Fields& f) { f(giftId, state, wid); }
};

using CG_WishTree_InfoMessage = Empty<5524>;
struct GC_WishTree_InfoMessage {
    static constexpr int type = 5525;
    std::vector<WishTreeWish> wishes;  // four, and then the final gift
    void fields(Fields& f) { f(wishes); }
};

struct CG_WishTree_AwardMessage {
    static constexpr int type = 5526;
    int32_t wid = 0;
    void fields(Fields& f) { f(wid); }
};
using GC_WishTree_AwardMessage = Empty<5527>;
using GC_WishTree_BuyMessage = Empty<5531>;
