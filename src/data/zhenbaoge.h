/*
 * Declares the cost record, an id with exactly five prizes, and its table.
 */
#pragma once
#include "data/table.h"

struct ZhenbaogeCostTemplateData {
    int id = 0;
    std::array<Prize, 5> rewardList;
};
const Table<ZhenbaogeCostTemplateData>& zhenbaogeCostData();
