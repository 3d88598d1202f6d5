/*
 * Lets a client list the target activities, open one and claim from it. The actId of a list entry
 * goes into the info request, and a claim adds the aid to it. The HappyEveryDay messages form a
 * separate path: they carry no actId, but their reply uses the same ReachRow.
 */
#pragma once
#include "net/message/improveAct.h"

// Activities that reward the player for reaching targets.
struct TargetActivity {
    // LORD and LADDER are also names in Kind below, with other values: LORD is 263 as an activity
    // and 6 as a kind.
    enum Id : int32_t {
        RECHARGE_AND_HIRE = 102,
        HEROES = 106,
        WAVES = 111,
        EQUIPMENT = 112,
        ARENA = 113,
        RECHARGE = 115,
        LEVELS = 117,
        GAMBLE_PICTURE = 118,
        GAMBLE = 119,
        LORD = 263,
        LADDER = 289,
        NOTICE = 300300,
        EVERY_DAY = 550000
    };
    int32_t actId = 0;
    int32_t statiuse = 0;  // 1: something can be claimed
    void fields(Fields& f) { f(actId, statiuse); }
};

using CG_DaBiaoListMessage = Empty<11311>;
struct GC_DaBiaoListMessage {
    static constexpr int type = 11312;
    std::vector<TargetActivity> activities{};
    void fields(Fields& f) { f(activities); }
};

struct CG_DaBiaoInfo_ListMessage {
    static constexpr int type = 11307;
    int32_t actId = 0;
    void fields(Fields& f) { f(actId); }
};
struct GC_DaBiaoInfo_ListMessage {
    static constexpr int type = 11308;
    // Counts on from 1, so LADDER is 7. A name put in the middle would shift the values after it,
    // and kind travels as a plain number.
    enum Kind : int32_t { EVERY_PRIZE = 1, SPENDING, TARGETS, PICTURE, DAYS, LORD, LADDER };
    std::vector<ReachRow> rows{};
    std::string text{};
    int32_t actId = 0, number = 0, kind = 0, seconds = 0;
    std::string secondText{};
    void fields(Fields& f) { f(rows, text, actId, number, kind, seconds, secondText); }
};

struct CG_DaBiaoInfo_RewardMessage {
    static constexpr int type = 11309;
    int32_t actId = 0, aid = 0;
    void fields(Fields& f) { f(actId, aid); }
};
// Repeats both ids of the request, so the new state can be matched to its row.
struct GC_DaBiaoInfo_RewardMessage {
    static constexpr int type = 11310;
    int32_t actId = 0, aid = 0, state = 0, kind = 0;
    void fields(Fields& f) { f(actId, aid, state, kind); }
};

using CG_Act_HappyEveryDayMessage = Empty<7176>;
struct GC_Act_HappyEveryDayMessage {
    static constexpr int type = 7177;
    int32_t day = 0, number = 0;
    std::vector<ReachRow> rows{};
    void fields(Fields& f) { f(day, number, rows); }
};
struct CG_Act_HappyEveryDay_AwardMessage {
    static constexpr int type = 7178;
    int32_t aid = 0;
    void fields(Fields& f) { f(aid); }
};
using GC_Act_HappyEveryDay_AwardMessage = Empty<7179>;
