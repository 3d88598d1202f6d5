/*
 * Opens the panel for the draws of gold and makes a draw. Both answers inherit WealthDraw with its
 * fields(), so one routine can show either.
 */
#pragma once
#include "net/wire/message.h"

// A few draws of gold at the god of wealth.
struct WealthDraw {
    // The values count from 0, so a state of 3 is DRAWN_SHUT; inserting a name would renumber
    // those after it.
    enum State : int32_t { NEXT, DRAWN, NEXT_SHUT, DRAWN_SHUT };
    static constexpr int32_t FIRST_DRAW_ARTICLE = 10350;
    int32_t state = NEXT, gold = 0, won = 0, left = 0;
    std::string from{}, until{};
    void fields(Fields& f) { f(state, gold, won, left, from, until); }
};
using CG_OPEN_WHEALTH_PANNALMessage = Empty<6063>;
struct GC_OPEN_WHEALTH_PANNALMessage : WealthDraw {
    static constexpr int type = 6064;
};
using CG_WHEALTH_AWARDMessage = Empty<6067>;
struct GC_WHEALTH_AWARDMessage : WealthDraw {
    static constexpr int type = 6068;
};
