#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"
#include "net/wire/message.h"

// The anniversary's points, which daily play earns, and the shop of its sixth year. Its war is in robWar.h.

struct AnniversaryRank {
    int32_t rank = 1;
    std::string name{};
    int32_t score = 0;
    void fields(Fields& f) { f(rank, name, score); }
};
using CG_ANNIVERSARY_OPENPANELMessage = Empty<16000>;
struct GC_ANNIVERSARY_OPENPANELMessage {
    static constexpr int type = 16001;
    int32_t score = 0, count = 0;  // count: draws left
    std::string taskState{};       // "0,1,...": to do, done
    ClaimState rankAward{};
    std::vector<AnniversaryRank> dataArr{};
    int32_t rank = 0;
    std::string awardState{};  // the score gifts taken: "1,3"
    void fields(Fields& f) { f(score, count, taskState, rankAward, dataArr, rank, awardState); }
};

using CG_ANNIVERSARY_LUCKMessage = Empty<16002>;  // uses one draw, or all
struct GC_ANNIVERSARY_LUCKMessage {
    static constexpr int type = 16003;
    std::vector<Prize> prizes{};  // the client books them
    void fields(Fields& f) { f(prizes); }
};

struct CG_ANNIVERSARY_SCORE_AWARDMessage {
    static constexpr int type = 16004;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
struct GC_ANNIVERSARY_SCORE_AWARDMessage {
    static constexpr int type = 16005;
    std::string ids{};  // "1,3"
    void fields(Fields& f) { f(ids); }
};

using CG_ANNIVERSARY_RANK_AWARDMessage = Empty<16006>;
using GC_ANNIVERSARY_RANK_AWARDMessage = Empty<16007>;

struct SixYearGoods {
    int32_t id = 0, buynum = 0, steptype = 0;  // a row of the shop's table, how often it was bought, its tier from 0
    void fields(Fields& f) { f(id, buynum, steptype); }
};
using CG_AnnivOdds_GetInfosMessage = Empty<16008>;
struct GC_AnnivOdds_GetInfosMessage {
    static constexpr int type = 16009;
    int32_t amount = 0;  // opens the tiers
    Long startTime{}, endTime{};
    std::vector<SixYearGoods> dataList{};
    void fields(Fields& f) { f(amount, startTime, endTime, dataList); }
};
