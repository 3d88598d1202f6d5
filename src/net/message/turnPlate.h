#pragma once
#include "base/prize.h"
#include "net/message/wheelRecord.h"

// The lamp wheels: the event wheel, which the wheels of memberships share, and that of daily recharges.

using CG_GET_LUCK_INFOMessage = Empty<11920>;
struct GC_GET_LUCK_INFOMessage {
    static constexpr int type = 11921;
    int32_t turns = 0;
    int32_t second = 0;  // the cost of a turn; on a membership's wheel the turns of another kind
    std::vector<WheelRecord> records{};
    Long start{}, end{};
    void fields(Fields& f) { f(turns, second, records, start, end); }
};

template <int Type>
struct WheelResult {
    static constexpr int type = Type;
    std::vector<int32_t> positionList{};  // the slots won, from 1; one may come twice
    std::vector<Prize> itemList{};
    void fields(Fields& f) { f(positionList, itemList); }
};
struct CG_LUCK_RANDOMMessage {
    static constexpr int type = 11922;
    enum Mode : int32_t { ONE = 1, ALL, RING_ONE = 10, RING_TEN, RING_FIFTY };  // the last three: of the prize ring
    int32_t mode = ONE;
    bool isOfRing() const { return mode >= RING_ONE; }
    void fields(Fields& f) { f(mode); }
};
using GC_LUCK_RANDOMMessage = WheelResult<11923>;

using CG_Turntable_InfoLoadingMessage = Empty<11927>;
struct GC_Turntable_InfoLoadingMessage {
    static constexpr int type = 11928;
    int32_t turns = 0, second = 0;
    std::vector<WheelRecord> records{};
    void fields(Fields& f) { f(turns, second, records); }
};
using CG_Turntable_RandomMessage = Empty<11929>;
using GC_Turntable_RandomMessage = WheelResult<11933>;
