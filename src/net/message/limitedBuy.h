#pragma once
#include "net/wire/message.h"

// A gift that is sold for a while, singly or twice at a discount, and the one that follows it.
struct LimitedOffer {
    enum Status : int32_t { FOR_SALE = 1, BOUGHT, FINISHED };
    int32_t status1 = 0, status2 = 0;
    Long OpenCountdownTime{}, closeCountdownTime{};  // milliseconds
    int32_t Shop1Id = 0, Shop2Id = 0;
    int32_t itemId = 0;  // of gifBoxData
    void fields(Fields& f) { f(status1, status2, OpenCountdownTime, closeCountdownTime, Shop1Id, Shop2Id, itemId); }
};

using CG_Act_Limited_Buy_OpenMessage = Empty<5354>;
struct GC_Act_Limited_Buy_OpenMessage {
    static constexpr int type = 5355;
    std::vector<LimitedOffer> offers{};
    void fields(Fields& f) { f(offers); }
};
