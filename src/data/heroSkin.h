#pragma once
#include "base/prize.h"
#include "data/table.h"

struct HeroSkinTemplateData {
    int skinCode = 0, heroCode = 0;
    std::string pveImg, name, des, imgKey;
    int attack = 0, speed = 0, hp = 0;
    int attackPer = 0, speedPer = 0, hpPer = 0;  // percent
};
struct HeroUpgradeTemplateData {  // the upgraded form of a hero
    int heroCode = 0;
    std::string icon, name;
};

struct HeroUpgradeCost : Prize {  // what one step takes; further rows, by item code, price the materials themselves
    enum Step { FORM = 1, BOOK, MAGIC };
    int id = 0;
};

const Table<HeroUpgradeCost>& heroUpgradeCosts();
const Table<HeroSkinTemplateData>& heroSkinData();
const Table<HeroUpgradeTemplateData>& heroGradeDict();
