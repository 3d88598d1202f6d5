#pragma once
#include "data/table.h"

struct BuyHeroTemplateData {  // a hero on sale
    int petId = 0, index = 0, price = 0, grade = 0;
};
const std::vector<BuyHeroTemplateData>& heroListData();

struct HeroBackTemplateData {  // the gold returned for a hero
    int onlyId = 0, petId = 0, backTimes = 0;
    int backGold = 0;  // of all the hero's rows together
};
const Table<HeroBackTemplateData>& heroBackListData();  // by petId

struct HeroExchangeTempateData {  // what hero souls can be exchanged for
    int soulId = 0, soulType = 0;
    int code = 0;  // of the hero
    int grade = 0, order = 0, limitedNumber = 0, vipLimit = 0;
    bool isActivity = false, isFragment = false;
    int hasChange = 0, index = 0;  // for the screen's own copy
    std::vector<Prize> items;
};
const std::vector<HeroExchangeTempateData>& heroExchangeData();
