#pragma once
#include "net/wire/message.h"

// Players buy shares of a prize, draw for it with the tries that these bring, and spend their points.
struct CrowdfundData {
    int32_t cid = 0;  // of crowdfundingData
    int32_t total = 0, tryNum = 0;
    void fields(Fields& f) { f(cid, total, tryNum); }
};

struct CG_Crowdfunding_InfosMessage {
    static constexpr int type = 5500;
    int32_t payType = 1;
    void fields(Fields& f) { f(payType); }
};
struct GC_Crowdfunding_InfosMessage {
    static constexpr int type = 5501;
    int32_t points = 0;
    std::vector<CrowdfundData> entries{};
    void fields(Fields& f) { f(points, entries); }
};

template <int Type>
struct CrowdfundOrder {
    static constexpr int type = Type;
    int32_t id = 0, count = 1;
    void fields(Fields& f) { f(id, count); }
};

using CG_Crowdfunding_DoMessage = CrowdfundOrder<5502>;
struct GC_Crowdfunding_DoMessage {
    static constexpr int type = 5503;
    int32_t total = 0, tryNum = 0, point = 0;
    void fields(Fields& f) { f(total, tryNum, point); }
};

struct CG_Crowdfunding_TryMessage {
    static constexpr int type = 5504;
    enum Mode : int32_t { ALL, ONE };
    int32_t mode = ONE, cid = 0;
    void fields(Fields& f) { f(mode, cid); }
};
struct GC_Crowdfunding_TryMessage {
    static constexpr int type = 5505;
    int32_t successNum = 0, cid = 0, tryNum = 0;
    int32_t isAll = 0;  // the mode that was asked for, so 1 is a single draw
    void fields(Fields& f) { f(successNum, cid, tryNum, isAll); }
};

using CG_Crowdfunding_ExchangeMessage = CrowdfundOrder<5506>;  // a row of crowdfundingScoreData
struct GC_Crowdfunding_ExchangeMessage {
    static constexpr int type = 5507;
    int32_t points = 0;
    void fields(Fields& f) { f(points); }
};

using CG_Crowdfunding_BuyMessage = CrowdfundOrder<5508>;  // the prize itself, without luck
struct GC_Crowdfunding_BuyMessage {
    static constexpr int type = 5509;
    int32_t cid = 0, tryNum = 0;
    void fields(Fields& f) { f(cid, tryNum); }
};
