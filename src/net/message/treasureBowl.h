#pragma once
#include "net/wire/message.h"

struct GC_TreasureBowl_OpenMessage {
    static constexpr int type = 4451;
    int32_t level = 0, days = 0, gold = 0;
    int32_t canShake = 0, canStore = 0, canWithdraw = 0;  // 1: it is open
    void fields(Fields& f) { f(level, days, gold, canShake, canStore, canWithdraw); }
};
