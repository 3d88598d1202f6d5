#pragma once
#include "net/message/wheelRecord.h"

// The points of the prize ring, for the ring and for its shop. It draws with CG_LUCK_RANDOMMessage.

using CG_GETSANGUO_SCOREMessage = Empty<5060>;
struct GC_GETSANGUO_SCOREMessage {
    static constexpr int type = 5061;
    int32_t points = 0;
    std::vector<WheelRecord> records{};
    void fields(Fields& f) {
        f(points);
        f.ifSent(records);
    }
};
