/*
 * Gives the layouts for opening the treasure bowl and for the three things done with it, which
 * share one request and one answer.
 */
#pragma once
#include "net/wire/message.h"

struct GC_TreasureBowl_OpenMessage {
    static constexpr int type = 4451;
    int32_t level = 0, days = 0, gold = 0;
    // These are numbers and not booleans, so the layout has six numbers in all.
    int32_t canShake = 0, canStore = 0, canWithdraw = 0;  // 1: it is open
    void fields(Fields& f) { f(level, days, gold, canShake, canStore, canWithdraw); }
};

using CG_TreasureBowl_OpenMessage = Empty<4450>;

// Starts at 1, so the 0 that a request begins with is no operation.
enum BowlOperation : int32_t { BOWL_SHAKE = 1, BOWL_STORE, BOWL_WITHDRAW };
struct CG_TreasureBowl_OptMessage {
    static constexpr int type = 4452;
    int32_t operation = 0;
    void fields(Fields& f) { f(operation); }
};
struct GC_TreasureBowl_OptMessage {
    static constexpr int type = 4453;
    // The operation is repeated because the one answer serves all three, and a receiver needs it
    // to tell which was done.
    int32_t operation = 0, gold = 0, dice = 0;
    void fields(Fields& f) { f(operation, gold, dice); }
};
