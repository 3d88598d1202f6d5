#pragma once
#include "net/wire/message.h"

// What a request cost and what it brought. The server adds these to its replies; no window reckons on its own.
template <int Type>
struct PurseChange {
    static constexpr int type = Type;
    int32_t itemType = 0, unitId = 0;  // 1: a currency, by its code
    Long num;
    void fields(Fields& f) { f(itemType, unitId, num); }
};
using GCMinusMessage = PurseChange<10904>;
using GCAddMessage = PurseChange<10906>;
