#pragma once
#include "data/table.h"

// Towers, the heroes who stand on them and what they shoot.
namespace TowerKind {
enum : int { ARROW = 1, SHELL, MAGIC, MARTIAL };
}

// A tower building. The id of an upgraded one is written as hero type, branch and trait level.
struct BuildingTemplateData {
    int id = 0;
    std::string name;
    std::vector<int> nextLevelIds;
    int type = 0, level = 0;
    std::string nextLevelHeroTraitName, des, imgKey, bodyKey, bulletKey, bulletEffectKey;
    int attackType = 0;  // also the kind of tower
    int moneyType = 0, moneyCost = 0, moneyBack = 0, attack = 0;
    std::string attackDes;
    int harmRange = 0;  // radius of the area harm
    int buffId = 0;     // the effect that its bullets apply
    int attackRange = 0, bulletSpeed = 0;
    std::string attackSpeedDes;
    int attackCD = 0;  // milliseconds
    std::string attackWord;
    int wordRate = 0;  // percent
    int attackNum = 0, towerBlood = 0;
};

const Table<BuildingTemplateData>& buildingData();
const BuildingTemplateData* upgradedBuilding(int heroType, int branch, int trait);
