#pragma once
#include "net/wire/message.h"

// Battle attempts, which grow back with time: the game asks for their state every ten seconds.
using CGGetTokenMessage = Empty<10801>;
struct GCGetTokenMessage {
    static constexpr int type = 10802;
    int32_t armyOrder = 0, armyOrderLimit = 0, pvpOrderNum = 0, pvpOrderLimit = 0;
    void fields(Fields& f) { f(armyOrder, armyOrderLimit, pvpOrderNum, pvpOrderLimit); }
};

struct GC_Token_Not_EnoughMessage {  // offers an item that gives more
    static constexpr int type = 10806;
    int32_t tokenType = 0, costNum = 0, time = 0, itemCode = 0, battleNum = 0;
    void fields(Fields& f) { f(tokenType, costNum, time, itemCode, battleNum); }
};
struct CG_Token_BuyMessage {
    static constexpr int type = 10807;
    int32_t tokenType = 0, battleNum = 0;
    void fields(Fields& f) { f(tokenType, battleNum); }
};
using GC_Token_BuyMessage = Empty<10808>;
