#pragma once
#include "net/wire/message.h"

// A quick payment that the hosting page has taken.
struct CG_FastPay_InfoMessage {
    static constexpr int type = 11262;
    static constexpr int32_t PAID = 2;
    int32_t kind = PAID;
    Long payment{};
    std::string first{}, second{};  // a payment leaves both empty
    void fields(Fields& f) { f(kind, payment, first, second); }
};
using GC_FastPay_InfoMessage = Empty<11263>;
