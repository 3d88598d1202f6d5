#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The gift that one of the townspeople carries, for whoever clicks him.
struct CG_ClickWalkMessage {
    static constexpr int type = 10805;
    Long uid;  // of the home's owner
    int32_t npcCode = 0, npcId = 0;
    void fields(Fields& f) { f(uid, npcCode, npcId); }
};
struct GC_GetWalkMessage {
    static constexpr int type = 10804;
    int32_t npcId = 0;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(npcId, items); }
};
