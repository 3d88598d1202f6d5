#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// Races for points in gambling, the tavern, the five elements or at the ranch. The server answers for the one that
// runs.

struct RankingRaceRow {
    int32_t rank = 1;
    std::string name{};
    int32_t score = 0;
    void fields(Fields& f) { f(rank, name, score); }
};
using CG_ActAnmin_OpenMessage = Empty<5360>;
struct GC_ActAnmin_OpenMessage {
    static constexpr int type = 5361;
    static constexpr int32_t RUNNING = 1;
    int32_t status = RUNNING;  // any other: rewards are handed out
    Long millisecondsLeft{};
    Long claimStart{}, claimEnd{};  // zero: not known
    int32_t value = 0, unused1 = 0, unused2 = 0;
    std::vector<RankingRaceRow> ranks{};
    ClaimState claim{};
    void fields(Fields& f) { f(status, millisecondsLeft, claimStart, claimEnd, value, unused1, unused2, ranks, claim); }
};

using CG_ActAnmin_AwardMessage = Empty<5362>;
using GC_ActAnmin_AwardMessage = Empty<5363>;
