/*
 * Uses one request both to ask for the gift's state and to claim it. The operation defaults to
 * ASK, so a claim has to be set explicitly.
 */
#pragma once
#include "net/wire/message.h"

// The gift for installing the desktop client.

struct CG_WeiDuan_InfoMessage {
    static constexpr int type = 5412;
    enum Operation : int32_t { ASK, CLAIM };
    int32_t operation = ASK;
    void fields(Fields& f) { f(operation); }
};
struct GC_WeiDuan_InfoMessage {
    static constexpr int type = 5413;
    enum State : int32_t { NOT_INSTALLED, READY, CLAIMED };
    int32_t giftId = 0, state = NOT_INSTALLED;
    void fields(Fields& f) { f(giftId, state); }
};
