#pragma once
#include "net/message/wheelRecord.h"

// The blessing draw from six pools.

using CG_BLESSING_OPENMessage = Empty<16070>;
struct GC_BLESSING_OPENMessage {
    static constexpr int type = 16071;
    std::vector<WheelRecord> records{};
    std::vector<std::string> lines{};  // what the player has drawn, in markup
    Long start{}, end{};               // seconds
    void fields(Fields& f) { f(records, lines, start, end); }
};

struct CG_BLESSINGMessage {
    static constexpr int type = 16072;
    int32_t pool = 1;
    int32_t ten = 0;  // 1: ten draws
    void fields(Fields& f) { f(pool, ten); }
};
struct GC_BLESSINGMessage {
    static constexpr int type = 16073;
    std::vector<int32_t> places{};  // 1 to 8
    std::vector<Prize> prizes{};
    void fields(Fields& f) { f(places, prizes); }
};
