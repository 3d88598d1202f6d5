#pragma once
#include "net/data/pvpFightBean.h"
#include "net/wire/message.h"

// Fights between heroes. Whichever feature asks, the record comes in the same form.
struct PvpElement {
    int32_t wuXingKey = 0, lv = 0, exp = 0, addExp = 0;
    void fields(Fields& f) { f(wuXingKey, lv, exp, addExp); }
};
struct PvpPet {
    bool isOpen = false;
    int32_t pvpSkillId = 0, passiveSkillId = 0;
    void fields(Fields& f) { f(isOpen, pvpSkillId, passiveSkillId); }
};
struct PvpFightReport {
    PvpFightBean beanData{};
    std::vector<HeroPvpBean> myHerobean{}, enemyHerobean{};  // each may hold a lord
    std::vector<PvpElement> enemyWuXing{};
    PvpPet myPet{}, oPet{};
    void fields(Fields& f) { f(beanData, myHerobean, enemyHerobean, enemyWuXing, myPet, oPet); }
};
template <int Type>
struct PvpFightReply : PvpFightReport {
    static constexpr int type = Type;
};
using GC_PVP_FightMessage = PvpFightReply<27004>;
using GC_PVP_Fight_showMessage = PvpFightReply<27009>;  // one of the past: it brings nothing
using GC_PVP_Fight_NewArenaMessage = PvpFightReply<32422>;

struct CG_PVP_FightMessage {
    static constexpr int type = 27003;
    Long uid{};
    void fields(Fields& f) { f(uid); }
};
struct CG_PVE_Boss_FightMessage {
    static constexpr int type = 27008;
    int32_t waveId = 0, mapId = 0, bossId = 0;
    void fields(Fields& f) { f(waveId, mapId, bossId); }
};

// What the hero boss and a food boss will drop comes before the fight; what was picked up is claimed after it.
template <int Type>
struct BossDrops {
    static constexpr int type = Type;
    std::vector<BossDrop> drops{};
    void fields(Fields& f) { f(drops); }
};
using GC_BossWarAlone_FightMessage = BossDrops<20506>;
using GC_Food_FightBossMessage = BossDrops<5753>;

struct CG_BossWarAlone_GetBuffMessage {
    static constexpr int type = 20507;
    std::vector<Long> ids{};
    void fields(Fields& f) { f(ids); }
};
using GC_BossWarAlone_GetBuffMessage = Empty<20508>;
struct CG_Food_PickAwardMessage {
    static constexpr int type = 5754;
    int32_t bossId = 0;
    std::vector<int32_t> codes{};
    void fields(Fields& f) { f(bossId, codes); }
};
using GC_Food_PickAwardMessage = Empty<5755>;
