#pragma once
#include "data/table.h"

struct LuckyStarData : Prize {
    int id = 0;
    int state = 0;  // 1: the main gift, 2: in the list of gifts, 3: in the group of cells
    int price = 0;
};
const Table<LuckyStarData>& luckyStarData();

struct LuckyBoxData : Prize {
    int id = 0;
};
const std::vector<LuckyBoxData>& luckyBoxData();
