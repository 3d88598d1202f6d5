/*
 * Carries two activities that share no messages. The bridge reply lists tiers with their claim
 * states beside the amounts recharged and spent, and a claim names one tier. The festival reply
 * holds score, rank and the waits for free blessings; blessings and reward claims are requests of
 * their own.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"
#include "net/wire/message.h"

// The seventh night: the magpie bridge, and the blessings at two shrines.

using CG_MagpieBridgeAct_Panel_InfoMessage = Empty<20801>;
struct GC_MagpieBridgeAct_Panel_InfoMessage {
    static constexpr int type = 20802;
    struct Tier {
        int32_t awardCode = 0;
        ClaimState status{};
        void fields(Fields& f) { f(awardCode, status); }
    };
    std::vector<Tier> tiers{};
    Long start{}, end{};
    int32_t recharged = 0, spent = 0;
    void fields(Fields& f) { f(tiers, start, end, recharged, spent); }
};
// Used in both directions, so the reply names the tier that was claimed.
template <int Type>
struct MagpieBridgeTier {
    static constexpr int type = Type;
    int32_t tier = 0;
    void fields(Fields& f) { f(tier); }
};
using CG_MagpieBridgeAct_AwardMessage = MagpieBridgeTier<20803>;
using GC_MagpieBridgeAct_AwardMessage = MagpieBridgeTier<20804>;

using CG_QixiFestival_OpenMessage = Empty<3100>;
struct GC_QixiFestival_OpenMessage {
    static constexpr int type = 3101;
    static constexpr int ACT_TYPE = 6160001;  // of its tiers in xmasData()
    struct Rank {
        std::string name{};
        int32_t score = 0;
        void fields(Fields& f) { f(name, score); }
    };
    struct Flag {
        int32_t award = 0, claimed = 0;
        void fields(Fields& f) { f(award, claimed); }
    };
    Long start{}, end{};
    int32_t score = 0, rank = 0;
    // Keep 0 apart from negative values: 0 means that no wait is left, below 0 that there is
    // nothing to wait for.
    Long hongniangFreeTime{}, yuelaoFreeTime{};  // milliseconds to the next free blessing; below 0: none is left
    ClaimState rankReward{};
    std::vector<Rank> ranking{};
    std::vector<Flag> flags{};
    // Still passed last in fields, so removing it would change the layout of the message.
    int32_t unused = 0;
    void fields(Fields& f) {
        f(start, end, score, rank, hongniangFreeTime, yuelaoFreeTime, rankReward, ranking, flags, unused);
    }
};
struct CG_QixiFestival_RewardMessage {
    static constexpr int type = 3102;
    enum Kind : int32_t { SCORE = 1, RANK };
    int32_t kind = SCORE, tier = 0;
    void fields(Fields& f) { f(kind, tier); }
};
using GC_QixiFestival_RewardMessage = Empty<3103>;
struct CG_QixiFestival_BlessMessage {
    static constexpr int type = 3104;
    // (blessing - 1) / 2 gives the shrine: 1 and 2 yield 0, 3 and 4 yield 1. The default 0 names
    // no blessing.
    int32_t blessing = 0;  // 1 and 2 at the matchmaker's, 3 and 4 at the moon elder's; the odd ones are single
    void fields(Fields& f) { f(blessing); }
};
// The rewards are a list, so the same reply serves single and multiple blessings.
struct GC_QixiFestival_BlessMessage {
    static constexpr int type = 3105;
    int32_t blessing = 0;
    std::vector<Prize> rewards{};
    void fields(Fields& f) { f(blessing, rewards); }
};
