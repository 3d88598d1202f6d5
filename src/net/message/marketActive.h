#pragma once
#include "net/wire/message.h"

struct GC_Loading_MarketMessage {  // comes unasked, among the replies to something else
    static constexpr int type = 10213;
    int32_t status = 0;
    void fields(Fields& f) { f(status); }
};
