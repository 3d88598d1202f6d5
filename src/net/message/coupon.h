#pragma once
#include "net/wire/message.h"

// The gift that is sold for coupons. The client asks by itself while the activity is listed.
using CG_Get_Coupon_InfoMessage = Empty<11250>;
struct GC_Get_Coupon_InfoMessage {
    static constexpr int type = 11251;
    int32_t num = 0;  // shown beside the offer
    void fields(Fields& f) { f(num); }
};

struct CG_Buy_Coupon_InfoMessage {
    static constexpr int type = 11252;
    int32_t offer = 20000;
    void fields(Fields& f) { f(offer); }
};
struct GC_Buy_Coupon_InfoMessage {
    static constexpr int type = 11253;
    int32_t offer = 0;
    void fields(Fields& f) { f(offer); }
};
