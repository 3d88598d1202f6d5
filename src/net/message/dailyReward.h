#pragma once
#include "net/wire/message.h"

// A platform's gift of each day, and its seven numbered ones.

using CG_PlatGift_InfoMessage = Empty<5516>;
struct GC_PlatGift_InfoMessage {
    static constexpr int type = 5517;
    enum State : int32_t { NOT_YET, READY, TAKEN, EXPIRED };
    std::vector<int32_t> states{};  // the daily gift first
    void fields(Fields& f) { f(states); }
};

template <int Type>
struct PlatGiftClaim {
    static constexpr int type = Type;
    int32_t ID = 0;
    void fields(Fields& f) { f(ID); }
};
using CG_PlatGift_AwardMessage = PlatGiftClaim<5518>;
using GC_PlatGift_AwardMessage = PlatGiftClaim<5519>;
