#pragma once
#include "base/prize.h"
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

struct GC_Gift_OpenMessage {
    static constexpr int type = 12003;
    Long id;
    int32_t num = 1;
    std::vector<Prize> items;  // what came out
    void fields(Fields& f) { f(id, num, items); }
};

// A gift from which the player takes one thing.
struct GC_SELECT_GIFT_LIST {
    static constexpr int type = 19949;
    Long id;
    std::vector<Prize> items;
    void fields(Fields& f) { f(id, items); }
};
struct CG_SELECT_GIFT_DO {
    static constexpr int type = 19950;
    Long id;
    int32_t itemId = 0;
    void fields(Fields& f) { f(id, itemId); }
};
struct GC_SELECT_GIFT_DO : Prize {
    static constexpr int type = 19951;
};
