#pragma once
#include "data/table.h"

struct EffectTemplateData {  // what a hit does to a monster beyond its damage
    int id = 0, type = 0;
    double slowRate = 1;  // speed factor while slowed
    int slowTime = 0;     // milliseconds
    double harmRate = 0;  // share of the hit that comes again at every trigger
    int triggerTime = 0, triggerNum = 0;
    std::string mcKey{}, des{};
};
struct SkillTemplateData {
    int id = 0;
    std::string name, des, imgKey;
    int type = 0;  // attack type
    int baseAttack = 0;
    double groundAttackRate = 0;
    int effectId = 0, range = 0, groundAttRange = 0, cd = 0, domainKey = 0;
    std::string effectKey, selectedKey;
    int magicCost = 0, num = 1, triggerNum = 0, specialSkill = 0;
};
struct HarmRateTemplateData {
    int monsterType = 0;
    std::string typeName;
    std::array<double, 11> harmRateItems{};  // by attack type, from 1

    double of(int attackType) const;  // 0: no harm at all
};

const Table<std::string>& attackTypeData();
const Table<EffectTemplateData>& effectData();
const Table<SkillTemplateData>& skillData();
const Table<HarmRateTemplateData>& harmRateData();
