#pragma once
#include "data/table.h"

struct SkillPvpTemplateData {  // of the lord, a pet or a legend equipment
    int id = 0;
    std::string name, des, imgKey;
    int effectType = 0;
    std::string mcKey;
    int useTargetType = 0;
};
const Table<SkillPvpTemplateData>& skillPvpData();
