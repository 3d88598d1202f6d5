/*
 * Lists the offers with their state and buys one of them by its id. The list request is empty, and
 * the buying reply has the same layout as its request, a single id.
 */
#pragma once
#include "net/wire/message.h"

// The lucky star's offers, each to be bought once.

struct LuckyStarEntry {
    int32_t lid = 0;
    int32_t state = 0;  // 1: bought
    void fields(Fields& f) { f(lid, state); }
};
using CG_LuckStar_InfosMessage = Empty<5417>;
struct GC_LuckStar_InfosMessage {
    static constexpr int type = 5418;
    std::vector<LuckyStarEntry> entries{};
    void fields(Fields& f) { f(entries); }
};

struct CG_LuckStar_BuyMessage {
    static constexpr int type = 5419;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
struct GC_LuckStar_BuyMessage {
    static constexpr int type = 5420;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
