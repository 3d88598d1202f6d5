#pragma once
#include "net/wire/message.h"

// Packs that are taken one after the other.
struct CG_Get_Buy_Next_InfoMessage {
    static constexpr int type = 11420;
    enum Kind : int32_t { PAID = 1, FIRST_FREE };
    int32_t kind = PAID;
    void fields(Fields& f) { f(kind); }
};
struct GC_Get_Buy_Next_InfoMessage {
    static constexpr int type = 11421;
    struct Pack {
        int32_t id = 0;   // a gift box, or with `freeType` and `freeNum` one stack
        int32_t id1 = 0;  // of shopData
        int32_t price = 0, worth = 0, orderId = 0, freeType = 0, freeNum = 0;
        void fields(Fields& f) { f(id, id1, price, worth, orderId, freeType, freeNum); }
    };
    std::vector<Pack> dataProvider{};
    int32_t num = 0;              // how many are taken
    Long startTime{}, endTime{};  // seconds
    void fields(Fields& f) { f(dataProvider, num, startTime, endTime); }
};

using CG_BuyNextInfoAwardMessage = Empty<7012>;  // the free one
using GC_BuyNextInfoAwardMessage = Empty<7013>;

// The ladder whose packs stand in a table of the client.
using CG_BUY_YUEYAOMessage = Empty<16050>;
struct GC_BUY_YUEYAOMessage {
    static constexpr int type = 16051;
    int32_t num = 0;
    void fields(Fields& f) { f(num); }
};
