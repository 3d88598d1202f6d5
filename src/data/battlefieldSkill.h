#pragma once
#include "data/table.h"

struct BattlefieldSkillTemplateData {  // a level of a skill of the lord
    int code = 0;                      // the next level has the next code
    int level = 0;
    std::string name, desc, img;
    int type = 0, damage = 0, range = 0;
    int buff = 0;  // of the effect table
    Prize needItem;
    int cost = 0;                                                 // strategy points
    int cooldown = 0;                                             // milliseconds
    int groundAttackRate = 0, groundAttRange = 0, domainKey = 0;  // in no column, as the next
    std::string effectKey;
};
const Table<BattlefieldSkillTemplateData>& battleFieldSkillData();
