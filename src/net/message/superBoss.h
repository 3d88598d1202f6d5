/*
 * Gives the layouts for fights against shared bosses, in two families of message numbers that use
 * the same templates. Requests carry at most one choice, apart from the settings of the automatic
 * fight, and several answers carry the player's whole state from `SuperBossMyData`. An answer's
 * number is not always its request's plus one: the fights 31014 and 13416 go with 31007 and 13407.
 */
#pragma once
#include "net/data/superBossMyData.h"
#include "net/wire/message.h"

// The great bosses whom many fight at once: of the world and the new year (WORLDBOSS), and of a guild (ARMYBOSS).
template <int Type>
struct BossState : SuperBossMyData {
    // Adds nothing but the number; `fields` is inherited, so a change to `SuperBossMyData` changes
    // the layout of all these answers at once.
    static constexpr int type = Type;
};
// What `choice` means depends on the message that uses it: a buff, a way of fighting or a boss.
template <int Type>
struct BossChoice {
    static constexpr int type = Type;
    int32_t choice = 0;
    void fields(Fields& f) { f(choice); }
};
template <int Type>
struct BossAward {
    static constexpr int type = Type;
    int32_t giftBoxId = 0, count = 0;
    void fields(Fields& f) { f(giftBoxId, count); }
};

using CG_WORLDBOSS_OPENPANELMessage = Empty<31000>;
using GC_WORLDBOSS_OPENPANELMessage = Empty<31001>;
using CG_WORLDBOSS_USE_BUFFMessage = BossChoice<31002>;  // the buff's type
using GC_WORLDBOSS_USE_BUFFMessage = BossState<31003>;
using CG_WORLDBOSS_AWARDMessage = Empty<31004>;
using GC_WORLDBOSS_AWARDMessage = BossAward<31005>;
using CG_WORLDBOSS_FIGHTMessage = BossChoice<31014>;  // 0 by hand, 1 automatic
using GC_WORLDBOSS_FIGHTMessage = BossState<31007>;
using CG_WORLDBOSS_REVIVEMessage = Empty<31008>;
using GC_WORLDBOSS_REVIVEMessage = Empty<31009>;
using CG_WORLDBOSS_INFOMessage = Empty<31012>;
using GC_WORLDBOSS_INFOMessage = BossState<31013>;

// Saving and loading share this template, so the five values cannot get out of step between the
// request 31016 and the answer 31019.
template <int Type>
struct AutoFightSettings {
    static constexpr int type = Type;
    int32_t vexMould = 1, heroMould = 1;  // from 1
    int32_t bossHpParam = 0, rankParam = 0, attackParam = 0;
    void fields(Fields& f) { f(vexMould, heroMould, bossHpParam, rankParam, attackParam); }
};
using CG_WORLDBOSS_AUTOFIGHT_INFO_SAVEMessage = AutoFightSettings<31016>;
using GC_WORLDBOSS_AUTOFIGHT_INFO_SAVEMessage = Empty<31017>;
using CG_WORLDBOSS_AUTOFIGHT_INFOMessage = Empty<31018>;
using GC_WORLDBOSS_AUTOFIGHT_INFOMessage = AutoFightSettings<31019>;

// Counted from 1, so the 0 with which `BossChoice` starts names neither boss; a request must set
// it.
enum GuildBoss : int32_t { MAIN_BOSS = 1, CONTRACT_BOSS };
using CG_ARMYBOSS_USE_BUFFMessage = BossChoice<13402>;
using GC_ARMYBOSS_USE_BUFFMessage = BossState<13403>;
using CG_ARMYBOSS_AWARDMessage = Empty<13404>;
using GC_ARMYBOSS_AWARDMessage = BossAward<13405>;
using CG_ARMYBOSS_FIGHTMessage = BossChoice<13416>;  // which of the two
// This `fields` hides the inherited one, so it has to pass on the base's members itself.
struct GC_ARMYBOSS_FIGHTMessage : BossState<13407> {
    Long totalAtt{};
    void fields(Fields& f) {
        // The total comes before the state; swapping the two calls would change the layout.
        f(totalAtt);
        SuperBossMyData::fields(f);
    }
};
using CG_ARMYBOSS_REVIVEMessage = Empty<13408>;
using GC_ARMYBOSS_REVIVEMessage = Empty<13409>;
using CG_ARMYBOSS_CLICKMessage = BossChoice<13410>;
using GC_ARMYBOSS_CLICKMessage = BossState<13411>;
using CG_ARMYBOSS_INFOMessage = Empty<13412>;
using GC_ARMYBOSS_INFOMessage = BossState<13413>;
