/*
 * Declares the rows behind the generals' battle and their five read-only tables. Generals, skills
 * and helpers are found by index, levels by lv and prizes by num.
 */
#pragma once
#include "data/table.h"

struct GeneralMonsterTemplateData : Prize {  // an enemy general, with a gift box
    int index = 0, ask = 0;
    std::string name;
    int monster = 0, exp = 0, exploit = 0, domainKey = 0;
};
const Table<GeneralMonsterTemplateData>& generalMonster();

struct GeneralExpTemplateData {
    int lv = 0, exp = 0;
};
const Table<GeneralExpTemplateData>& generalExp();

struct GeneralSkillTemplateData {
    // The key is index, not skillId, so several rows may share a skillId without clashing.
    int index = 0, skillId = 0, skilllevel = 0, rolelevel = 0, icon = 0, type = 0, num = 0;
    std::string name, desc, desc1, desc2;
    int nextSkillCode = 0;
};
const Table<GeneralSkillTemplateData>& generalSkillData();

struct GeneralHeroTemplateData {  // comes to help for a price
    int index = 0;
    std::string name;
    int pic = 0, type = 0, num = 0, price = 0;
};
const Table<GeneralHeroTemplateData>& generalHeroData();

struct GeneralPrizeTemplateData {
    int num = 0;
    // Kept as text, while the row's other fields are numbers.
    std::string trough;
    int energy = 0, inspire = 0;
};
const Table<GeneralPrizeTemplateData>& generalPrizeData();
