#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// A fight between two sides of soldiers, as the server has worked it out.

struct SoldierFighter {
    int32_t hid = 0, htid = 0;  // his id in this record, and his soldier's code
    int32_t level = 0, position = 0, maxHp = 0, currHp = 0, currRage = 0, attackSkill = 0, rageSkill = 0;
    void fields(Fields& f) { f(hid, htid, level, position, maxHp, currHp, currRage, attackSkill, rageSkill); }
};
struct SoldierTeam {
    std::string name{}, imageUrl{};
    Long uid{};
    int32_t roleLv = 0;
    std::vector<SoldierFighter> arrHero{};
    void fields(Fields& f) { f(name, imageUrl, uid, roleLv, arrHero); }
};

struct SoldierDamage {
    enum Kind : int32_t { PLAIN = 1, CRITICAL, HEALING };
    int32_t damageType = PLAIN, damageValue = 0;
    void fields(Fields& f) { f(damageType, damageValue); }
};
struct SoldierReaction {
    enum Kind : int32_t { HIT = 1, DODGED };
    int32_t defender = 0, reaction = HIT, rage = 0;  // a rage is what its owner has after the action
    std::vector<SoldierDamage> arrDamage{};
    void fields(Fields& f) { f(defender, reaction, rage, arrDamage); }
};
struct SoldierAction {
    int32_t round = 0, attacker = 0, defender = 0, action = 0, rage = 0;
    std::vector<SoldierReaction> arrReaction{};
    void fields(Fields& f) { f(round, attacker, defender, action, rage, arrReaction); }
};

struct SoldierBattleRecord {
    int32_t iswin = 0;                             // 1 won, 2 lost
    int32_t poker = 0, pokerId = 0, multiple = 0;  // the prize: kind, id and count
    SoldierTeam team1{}, team2{};
    std::vector<SoldierAction> battle{};
    std::vector<Prize> reward{};
    int32_t appraisal = 0, kind = 0;
    bool isFromLog = false;  // not on the wire: it is seen again, and its prize was given long ago
    void fields(Fields& f) { f(iswin, poker, pokerId, multiple, team1, team2, battle, reward, appraisal, kind); }
};
struct GC_SoldierWar_Fight_ShowMessage : SoldierBattleRecord {
    static constexpr int type = 21702;
};
