/*
 * Describes the list of wishes and the claim of one of them; the replies to claiming and buying
 * carry no fields.
 */
#pragma once
#include "net/message/claimState.h"

struct WishTreeWish {
    int32_t giftId = 0;
    ClaimState state{};
    // The award request names a wish by this number, not by giftId.
    int32_t wid = 0;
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
