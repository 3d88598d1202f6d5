#pragma once
#include "net/wire/message.h"

// A pack that is bought in one period, and a gift that comes with it in a later one.
struct PackWithGift {
    int32_t shopId = 0, giftId = 0;
    Long buyStart{}, buyEnd{}, claimStart{}, claimEnd{};
    void fields(Fields& f) { f(shopId, giftId, buyStart, buyEnd, claimStart, claimEnd); }
};

using CG_TWOFORONE_OPENMessage = Empty<31200>;
struct GC_TWOFORONE_OPENMessage {
    static constexpr int type = 31201;
    enum Phase : int32_t { BUYING = 1, WAITING, CLAIMING };
    PackWithGift pack{};
    int32_t seconds = 0, phase = BUYING;
    int32_t buyState = 0, waitState = 0, claimState = 0;  // each counts in its own phase
    int32_t first = 0, second = 0;                        // figures of the description
    void fields(Fields& f) { f(pack, seconds, phase, buyState, waitState, claimState, first, second); }
};
using CG_TWOFORONE_AWARDMessage = Empty<31202>;
using GC_TWOFORONE_AWARDMessage = Empty<31203>;

// The gift comes on each of three days.
using CG_Act_OneForOne_OpenpanelMessage = Empty<7014>;
struct GC_Act_OneForOne_OpenpanelMessage {
    static constexpr int type = 7015;
    struct Day {
        int32_t intDate = 0;  // 20140705
        int32_t status = 0;   // 0 not yet, 1 ready, 2 taken, 3 missed
        void fields(Fields& f) { f(intDate, status); }
    };
    PackWithGift pack{};
    int32_t canBuy = 0;
    std::vector<Day> days{};
    void fields(Fields& f) { f(pack, canBuy, days); }
};
struct CG_Act_OneForOne_awardMessage {
    static constexpr int type = 7016;
    int32_t intDate = 0;
    void fields(Fields& f) { f(intDate); }
};
using GC_Act_OneForOne_awardMessage = Empty<7017>;
