#pragma once
#include "data/building.h"

// The lord: grades, tower skills, appearances and the levels of the five elements.

struct RoleTemplateData {
    int codeId = 0;  // the grade
    std::string des, pic;
    int attack = 0, moveSpeed = 0, attSpeed = 0, range = 0, hp = 0;
    int attackGrow = 0, moveSpeedGrow = 0, attSpeedGrow = 0, rangeGrow = 0, hpGrow = 0;
    int beLocked = 0;  // promotion is open when 1
    int unlockLevel = 0, nextGrade = 0, honorCost = 0, trumpetCanal = 0;
    int critProb = 0, critEffect = 0, hitChance = 0, dodgeChance = 0, skillChance = 0;
    std::vector<int> materialList;          // heroes that the promotion consumes
    int skillUnlock = 0, avatarUnlock = 0;  // what the promotion brings
    std::string traitName;
};
struct RoleBuildTemplatData : BuildingTemplateData {
    std::string groundEffectKey;
    int type1Lv = 0, type2Lv = 0, type3Lv = 0, type4Lv = 0, type5Lv = 0;
    int triggerRate = 0;  // weight of a special skill beside the normal one's 100
    int formerSkill = 0;
    int transformLevel = 0;  // the grade that opens a special skill
};
struct RoleXingXiangTemplateData {
    int codeId = 0;
    std::string name, des, pic;
    std::vector<std::string> buff;  // each "kind,value"
    std::string buffDes, openCondition;
    bool isWalker = false;
    int index = 0, openType = 0;
};
struct RolePveTemplateData {
    int lvId = 0, exp = 0;
    int att1Add = 0, att2Add = 0, att3Add = 0, att4Add = 0, att5Add = 0, att6Add = 0;
};

const Table<RoleTemplateData>& roleData();
const Table<RoleBuildTemplatData>& roleBuildNData();  // normal skills
const Table<RoleBuildTemplatData>& roleBuildSData();  // special ones
const Table<RoleXingXiangTemplateData>& xingXiangData();
const Table<RolePveTemplateData>& pveBuffData();  // by five-element level
const Table<std::string>& materIsopenData();      // opening conditions by code
