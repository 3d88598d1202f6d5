#pragma once
#include "net/wire/message.h"

// Silver that the player levies from his land.
using CG_Tax_InfoMessage = Empty<24000>;
struct CG_Tax_RewardMessage {
    static constexpr int type = 24002;
    enum Kind : int32_t { NORMAL = 1, FORCED };
    int32_t kind = NORMAL;
    void fields(Fields& f) { f(kind); }
};
struct GC_Tax_InfoMessage {  // answers both
    static constexpr int type = 24001;
    int32_t silver = 0;  // of one normal levy
    int32_t used = 0, allowed = 0, forcedUsed = 0, forcedAllowed = 0;
    int32_t secondsLeft = 0;               // until the next normal levy
    int32_t ordersNeeded = 0, orders = 0;  // of the forced levy
    void fields(Fields& f) { f(silver, used, allowed, forcedUsed, forcedAllowed, secondsLeft, ordersNeeded, orders); }
};
