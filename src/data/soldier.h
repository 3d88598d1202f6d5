#pragma once
#include "data/table.h"

struct SoldierTemplateData {  // one kind of the lord's soldiers at one level
    int soldierCode = 0;      // four digits of its type, two of its level: 250101
    std::string name;
    int type = 0, grade = 0;
    std::string des, imgKey;
    int moneyType = 0, cost = 0, attack = 0, hp = 0;
    std::string pvpImg;
    int skill = 0, critProb = 0, critEffect = 0, trumpet = 0, hitChance = 0, dodgeChance = 0;
    int material1 = 0, material2 = 0, exp = 0, startLimit = 0, costGold = 0;
    int costAbility = 0;                                // commander ability points that one such soldier takes
    int heroaddAct = 0, heroaddSpd = 0, heroaddHp = 0;  // what it gives a hero; attack and hp in hundredths
    int defense = 0, tough = 0, startRage = 0, limitRage = 0, animation = 0;
    int startGrowth = 0, limitGrowth = 0, attackGrowth = 0, hpGrowth = 0, defGrowth = 0;
    int normalSkill = 0;
    std::optional<Prize> activeSoldierItem;      // what activating this kind uses up
    std::vector<std::string> activeSoldierList;  // codes of the soldiers whose owner may activate it

    int soldierType() const;
    int level() const;
    std::string heroAddStr() const;
};
const Table<SoldierTemplateData>& soldierData();

struct SoldierLevelupTemplateData {
    int levelCode = 0, nextLevel = 0, costNum = 0;
};
const Table<SoldierLevelupTemplateData>& soldierLevelupData();
int soldierExpNeeded(const SoldierTemplateData&);  // for its next level

struct SoldierSkillTemplateData {
    int skillCode = 0;
    std::string name, imgKey, namebar, des;
    int effect = 0, skillEffect = 0;
    std::string hurtEffect;
    int skillUseType = 0, isBullet = 0;
    std::string bulletID;
    int skillOwner = 0, skillLevel = 0, skillType = 0, attrClass = 0, attrValua = 0, attrisPercent = 0;
    int skillScope = 0, nDamge = 0, damageIsPercent = 0;
    int buffAttr = 0, buffAttrValue = 0, buffIsPercent = 0, buffStay = 0;
    std::string buffEffect;
    int isSpecial = 0, specialType = 0, probability = 0;
    std::string skillBeginEffect;
    int isHurtAct = 0, isAll = 0, targetNumber = 0, isAim = 0, buffBegin = 0, buffEnd = 0;
    std::string damageEff;
    int isRageSkill = 0;
};
const Table<SoldierSkillTemplateData>& soldierSkillData();

struct SoldierAddTemplateData {
    int id = 0, soldierCount = 0;
    Prize item;
};
const std::vector<SoldierAddTemplateData>& soldierAdd();
