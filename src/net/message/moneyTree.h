/*
 * Carries the money tree's panel, the choice of a fertiliser, the luck request and the purchase.
 * The panel reply holds the whole state, from the current step to the start and end.
 */
#pragma once
#include "net/wire/message.h"

using CG_MONEYTREE_OPENPANELMessage = Empty<16020>;

struct GC_MONEYTREE_OPENPANELMessage {
    static constexpr int type = 16021;
    int32_t step = 0, hasTree = 0;
    // The default of 0 already means the free one, so a choice still to be made has to be given as
    // 2.
    int32_t fertiliser = 0;  // 0 the free one, 1 the paid one, 2 not chosen yet
    int32_t finished = 0, held = 0;
    Long start{}, end{};
    void fields(Fields& f) { f(step, hasTree, fertiliser, finished, held, start, end); }
};

struct CG_MONEYTREE_LUCKMessage {
    static constexpr int type = 16022;
    int32_t total = 0;
    void fields(Fields& f) { f(total); }
};

using GC_MONEYTREE_LUCKMessage = Empty<16023>;

struct CG_MONEYTREE_SELECTMessage {
    static constexpr int type = 16024;
    int32_t paid = 0;
    void fields(Fields& f) { f(paid); }
};

using GC_MONEYTREE_SELECTMessage = Empty<16025>;

using CG_MONEYTREE_BUYMessage = Empty<16026>;  // has no reply of its own
