#pragma once
#include "data/table.h"

struct PointsShopTemplateData {
    int id = 0, des = 0;
    int needScore = 0;  // the price in points
    Prize exchangeObj;
    int maxNum = 0;  // exchanges allowed
};
const Table<PointsShopTemplateData>& pointsShopDic();
