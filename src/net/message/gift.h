#pragma once
#include "net/wire/message.h"

struct CG_Gift_OpenMessage {
    static constexpr int type = 12002;
    Long id;
    int32_t num = 1;
    void fields(Fields& f) { f(id, num); }
};
// The same request when the universal hero token is turned into that of a hero. Whoever reads requests reads this one:
// a plain opening leaves the last field at 0.
struct CG_Gift_ExchangeMessage {
    static constexpr int type = 12002;
    Long id;  // the token's code
    int32_t num = 1, itemExchange = 0;
    void fields(Fields& f) { f(id, num, itemExchange); }
};
