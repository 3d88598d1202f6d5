/*
 * Skill books form chains through level and nextLevel, and the prices of upgrading, forgetting and
 * unlocking are kept as prizes to be paid.
 */
#pragma once
#include "data/table.h"

struct HeroSkillTemplateData {
    int code = 0;
    std::string name, des, imgKey;
    int level = 0, nextLevel = 0, skillID = 0, type = 0;
    int trait = 0;  // quality
    std::vector<Prize> upgradeCost;
};
const Table<HeroSkillTemplateData>& heroSkillData();

struct HeroSkillForgetTemplateData {
    int id = 0, costNum = 0;
    std::vector<Prize> itemList;
};
const Table<HeroSkillForgetTemplateData>& heroSkillForgetData();
const Table<Prize>& heroSkillUnlockData();
