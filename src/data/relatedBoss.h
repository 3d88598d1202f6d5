#pragma once
#include "data/hero.h"
#include "data/table.h"

// A related boss goes by one code that joins two rows: its thousands name him, the rest tells how strong he is.
struct BossRelatedTemplateData {
    int heroCode = 0;
    std::string name;
    int type = 0, grade = 0;
    std::string des, imgKey, pvpImg;
    int pvpSkillId = 0, relatedType = 0;
    std::string relatedDes, param1, param2;
    int prop = 0;
};
const Table<BossRelatedTemplateData>& latedBossData();

struct BossAbilityTemplateData : HeroTemplateData {
    int heroCode = 0, level = 0;
    int critProb = 0, critEffect = 0, hitChance = 0, dodgeChance = 0, skillChance = 0;
    int zhanQi1 = 0, zhanQi2 = 0, zhanQi3 = 0, zhanQi4 = 0, zhanQi5 = 0;
    int pokerId = 0;  // the reward of the fight
};
const Table<BossAbilityTemplateData>& bossAbilityData();
