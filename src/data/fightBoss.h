#pragma once
#include "data/table.h"

// The fight against the great boss.
struct FightBossBuffTemplateData {
    int buffId = 0;
    std::string name;
    int imgKey = 0, grade = 0;
    std::string des;
    int effectType = 0, effectValue = 0;
};
const Table<FightBossBuffTemplateData>& fightBossBuffData();

struct LvbuRewardTemplateData {
    int id = 0;
    std::string damage;  // from which the reward applies
    Prize item;
};
const Table<LvbuRewardTemplateData>& lvbuRewardData();

struct LvbuOpenGridTemplateData : Prize {  // what opening more reward cells costs
    int id = 0;
    int openGridNum = 0;  // cells open at this step
};
const Table<LvbuOpenGridTemplateData>& lvbuOpenGridData();
