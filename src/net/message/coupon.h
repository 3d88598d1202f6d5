#pragma once
#include "net/wire/message.h"

// The gift that is sold for coupons. The client asks by itself while the activity is listed.
struct GC_Get_Coupon_InfoMessage {
    static constexpr int type = 11251;
    int32_t num = 0;  // shown beside the offer
    void fields(Fields& f) { f(num); }
};
