#pragma once
#include "data/table.h"

struct HorseExpTemplateData {
    int level = 0, exp = 0, backExp = 0;
};
const Table<HorseExpTemplateData>& horseExpData();

const Table<std::string>& horseUpStarData();  // the star steps

struct HorseUpStarPropertyTemplateData {  // what a horse gives at one star
    int code = 0, star = 0;
    int attack = 0, speed = 0, range = 0, hp = 0;
};
const Table<Table<HorseUpStarPropertyTemplateData>>& horseUpStarPropertyData();  // by horse, then by star

struct HorseUpStarMaterialItem : Prize {
    int itemStar = 0;
};
struct HorseUpStarMaterial {  // the price of a star step
    int code = 0;
    HorseUpStarMaterialItem oneKeyUpCost;
    int oneKeyMoney = 0;
    std::vector<HorseUpStarMaterialItem> materialList;
};
const Table<HorseUpStarMaterial>& horseUpStarMaterialData();
