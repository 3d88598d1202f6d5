/*
 * Carries the panel of the boss fought alone, with his health, the fights left, the buffs and the
 * grid, and the requests that act on it. Encouraging and opening a grid are answered with just the
 * panel values they concern, so these can be replaced without loading the rest. Awards and ranks
 * come as lists of their own, which are empty when there is nothing to tell.
 */
#pragma once
#include "base/prize.h"
#include "net/data/superBossMyData.h"
#include "net/wire/message.h"

// The boss whom each player fights alone. The fight and what it drops: pvpFight.h.
using CG_BossWarAlone_Panel_InfoMessage = Empty<20501>;
struct GC_BossWarAlone_Panel_InfoMessage {
    static constexpr int type = 20502;
    // Being static, it is not among the fields and is never sent; it serves only to look up the
    // row.
    static constexpr int32_t BOSS = 999;  // his row among the great bosses
    int32_t openGridCode = 0;
    Long bossHp{};
    int32_t surplusFightNum = 0;
    std::vector<int32_t> buffCodeList{};
    int32_t hasEncourageNum = 0;
    std::vector<BossBuff> buffList{};
    // A value of 12345 thus stands for 123.45; divide only for display, or the fraction is lost in
    // whole numbers.
    Long harmNum{};  // in hundredths
    void fields(Fields& f) {
        f(openGridCode, bossHp, surplusFightNum, buffCodeList, hasEncourageNum, buffList, harmNum);
    }
};
using CG_BossWarAlone_EncourageMessage = Empty<20503>;
struct GC_BossWarAlone_EncourageMessage {
    static constexpr int type = 20504;
    int32_t hasEncourageNum = 0;
    std::vector<BossBuff> buffList{};
    void fields(Fields& f) { f(hasEncourageNum, buffList); }
};
using CG_BossWarAlone_FightMessage = Empty<20505>;
struct CG_Food_FightBossMessage {
    static constexpr int type = 5752;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
using CG_BossWarAlone_AwardMessage = Empty<20509>;
struct GC_BossWarAlone_AwardMessage {
    static constexpr int type = 20510;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(items); }
};
// Request and answer share this layout, but the Type keeps them apart as two C++ types, each with
// its own number.
template <int Type>
struct GridCode {
    static constexpr int type = Type;
    int32_t openGridCode = 0;
    void fields(Fields& f) { f(openGridCode); }
};
using CG_BossWarAlone_OpenGridMessage = GridCode<20511>;
using GC_BossWarAlone_OpenGridMessage = GridCode<20512>;
using CG_BossWarAlone_RankMessage = Empty<20513>;
struct GC_BossWarAlone_RankMessage {
    static constexpr int type = 20514;
    std::vector<BossHurtRank> ranks{};
    void fields(Fields& f) { f(ranks); }
};
