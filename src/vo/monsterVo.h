#pragma once
#include <memory>

#include "base/point.h"
#include "data/monster.h"

struct MonsterInWave;

// One monster on its way: the figures of its row, and what its battle makes of them. The battle counts blood and harm
// in ten-thousandths of the shown value, except in the parade war.
struct MonsterVo : MonsterTemplateData {
    static constexpr int EGG = 81150001, VEILING = 96030002;  // codes: one stands and hatches, one hides others

    uint32_t id = 0;
    int callType = 0, groupId = 0, totalNum = 0;
    bool isCalled() const;

    static std::shared_ptr<MonsterVo> of(const MonsterInWave&);      // null: no such monster
    static std::shared_ptr<MonsterVo> parade(const MonsterInWave&);  // of the parade war
};
using MonsterVoRef = std::shared_ptr<MonsterVo>;

// What the battle tells of its monsters, see GameEvent.
struct MonsterDeath {
    MonsterVoRef data;
    Point at;             // on the battlefield
    bool notAdd = false;  // it was no kill: it hatched
    bool died = true;     // false: in a special copy, where each strike by a click pays as well
};
struct MonsterHarm {
    MonsterVoRef data;
    double curBlood = 0;
};
