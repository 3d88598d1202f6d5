#pragma once
#include "data/table.h"

struct AoYiOpenTemplateData : Prize {  // what opens a slot for the lord's secret skills
    int codeId = 0, defaultStatus = 0, openType = 0;
    std::string errorCode, tips;
};
const Table<AoYiOpenTemplateData>& aoYiOpenCondition();

struct RolePvpSkillTemplateData {  // a level of a PvP skill
    struct Material {
        int itemId = 0, itemNum = 0;  // of rolePvpSkillBookData
    };
    int codeId = 0;
    std::string name;
    int nextSkillId = 0;
    std::vector<Material> materialList;
};
const Table<RolePvpSkillTemplateData>& rolePvpSkillData();

struct RolePvpBookTemplateData {
    int codeId = 0;
    std::string name, des, imgKey;
    int isFragment = 0, added = 0, addNums = 0, soldMoney = 0;
};
const Table<RolePvpBookTemplateData>& rolePvpSkillBookData();

struct SkillBookExchangeTempdateData {  // what a book can be exchanged for
    struct Book {
        int codeId = 0, exchangeNum = 0;
        int needFloor = 0;  // of the hero tower
    };
    int codeId = 0;
    std::vector<Book> bookList;  // always seven
};
const Table<SkillBookExchangeTempdateData>& skillBookExchangeData();

struct WuXingRandomCostTemplateData {  // the price of another throw of the five elements
    int codeId = 0, times = 0, itemType = 0, itemId = 0, costNum = 0;
    std::string errorCode;
};
const Table<WuXingRandomCostTemplateData>& wuXingCost();  // past its last row every throw costs what that row says
