#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The spring couplet. Its state comes with the list of collection items.

struct CG_Act_CollectSpring_OpenGiftMessage {
    static constexpr int type = 5390;
    int32_t count = 0;
    void fields(Fields& f) { f(count); }
};
struct GC_Act_CollectSpring_OpenGiftMessage {
    static constexpr int type = 5391;
    std::vector<Prize> prizes{};
    void fields(Fields& f) { f(prizes); }
};
struct CG_Act_CollectSpring_AwardMessage {
    static constexpr int type = 5392;
    int32_t unused = 0;
    void fields(Fields& f) { f(unused); }
};
using GC_Act_CollectSpring_AwardMessage = Empty<5393>;
