#pragma once
#include "net/message/claimState.h"

// The daily sign-in: a free calendar with boxes, and a second one where each day costs gold.

using CG_newSign_infoMessage = Empty<11505>;
struct GC_newSign_infoMessage {
    static constexpr int type = 11506;
    struct Box {
        int32_t id = 0;     // of the gift in it
        int32_t index = 0;  // what a claim names
        ClaimState status{};
        void fields(Fields& f) { f(id, index, status); }
    };
    int32_t count = 0;  // days signed in this cycle
    int32_t flag = 0;   // 1: today is still to be signed
    std::vector<Box> boxes{};
    void fields(Fields& f) { f(count, flag, boxes); }
};
using CG_newSign_doMessage = Empty<11507>;
using GC_newSign_doMessage = Empty<11508>;
struct CG_newSign_getGiftMessage {
    static constexpr int type = 11509;
    int32_t index = 0;
    void fields(Fields& f) { f(index); }
};
using GC_newSign_getGiftMessage = Empty<11510>;

using CG_luxurySign_infoMessage = Empty<22101>;
struct GC_luxurySign_infoMessage {
    static constexpr int type = 22102;
    int32_t snum = 0, cansign = 0;  // the same as count and flag above
    void fields(Fields& f) { f(snum, cansign); }
};
using CG_luxurySign_doMessage = Empty<22103>;
using GC_luxurySign_doMessage = Empty<22104>;
