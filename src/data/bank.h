#pragma once
#include "data/table.h"

struct InvestTempateData {  // an investment plan
    int buyId = 0, buyNum = 0, buyTime = 0;
    int buyShop = 0;  // the article of shopData that buys it
};
const Table<InvestTempateData>& investData();

struct InvestAwardTempateData {
    int backId = 0, backDay = 0, backGoldNum = 0;
    std::string backGoldDes;
};
const Table<InvestAwardTempateData>& investAwardData();

struct RebateGoldData {
    int id = 0;  // plan * 1000 + day of the plan, from 1
    int goldNum = 0;
    std::string date;
};
const Table<RebateGoldData>& rebateGoldData();
