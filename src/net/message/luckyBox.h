#pragma once
#include "net/wire/message.h"

// The lucky box from the bag.

using CG_GOODGIFT_OPENMessage = Empty<5346>;
struct GC_GOODGIFT_OPENMessage {
    static constexpr int type = 5347;
    int32_t boxes = 0, keys = 0;
    void fields(Fields& f) { f(boxes, keys); }
};

using CG_GOODGIFT_ACTIONMessage = Empty<5348>;
struct GC_GOODGIFT_ACTIONMessage {
    static constexpr int type = 5349;
    int32_t boxes = 0, keys = 0;
    int32_t prizeId = 0;  // of luckyBoxData, which the client books
    void fields(Fields& f) { f(boxes, keys, prizeId); }
};
