/*
 * Defines the rows for monster skills and for the super skills of heroes.
 */
#pragma once
#include "data/table.h"

struct MonsterSkillTemplateData {
    int id = 0;
    std::string desc;
    int type = 0, range = 0;
    double hpRate = 0, speedRate = 0, defendRate = 0;
    // useNum is filled by no column of the monster skill file, so a loaded row keeps it at 0.
    int delayTime = 0, num = 0, useNum = 0, cdTime = 0, monsterCodeId = 0, bufferId = 0;
    int harmAddMultiple = 0, immuneNum = 0, allHarmAddMultiple = 0, buffTimeMultipleNum = 0;
    std::vector<std::string> attackTypeList, buffTypeList;
    int attackMultiple = 0;
    std::vector<std::string> bufferTowerList, harmAddBuffList, immuneBuffList, buffTimeMultipleList;

    // Gives the type as decimal text, so type 3 yields "3" and skills of one type share a key.
    std::string mcKey() const { return std::to_string(type); }
};
const Table<MonsterSkillTemplateData>& monsterSkillData();

struct HeroSuperSkillTemplateData {  // the skill that a hero gives its tower
    int id = 0;
    std::string name, des, bulletKey, bulletEffectKey, groundEffectKey;
    int attack = 0, harmRange = 0, buffId = 0, attackRange = 0, bulletSpeed = 0, attackCD = 0;
};
const Table<HeroSuperSkillTemplateData>& heroSuperSkillData();
