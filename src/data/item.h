#pragma once
#include "data/table.h"

// What can lie in the bag; the records of equipment, gift boxes, fragments, banners and the like extend it.
struct BagItemTemplate {
    int id = 0;
    std::string name, des, imgKey;
    int trait = 1;  // quality
    int sellPriceBase = 0, spirit = 0;
};
struct PropTemplateData : BagItemTemplate {
    int isAdd = 0, addMax = 0, moneyType = 0, cost = 0, canSell = 0, discount = 0;
    int type = 0, sellBackItemId = 0;  // with sellPriceBase as the count: what the sale of one gives back
    int lastTime = 0, canChange = 0;
};
struct MaterialTemplateData : BagItemTemplate {
    int isAdd = 0, addMax = 0, moneyType = 0, cost = 0, discount = 0, type = 0, canSell = 0, recyclingPrice = 0;
    int lastTime = 0, trumpet = 0, shopModel = 0;
    std::string trumpetCanal;
    int add1 = 0, add2 = 0, add3 = 0, add4 = 0, add5 = 0, add6 = 0;
};
struct RewardsTemplateData {
    int id = 0;
    std::string des, imgKey;
    int propsId = 0, maxnum = 0, minnum = 0, rate = 0;
};

const Table<PropTemplateData>& propData();
const Table<MaterialTemplateData>& materialData();
const Table<BagItemTemplate>& sysScoreData();  // silver, gold, exploit ...: what prizes of kind 1 name
const Table<RewardsTemplateData>& rewardsData();
