#pragma once
#include "data/table.h"

struct ScoreShopData : Prize {  // what the points of the prize ring buy
    int Id = 0, needGold = 0, smallHorn = 0;
};
const Table<ScoreShopData>& scoreShopData();

struct PlaySanguoData : Prize {  // a cell of the prize ring, 1 to 14
    int pointId = 0;
    int integral = 0;  // the points it gives
};
const Table<PlaySanguoData>& playSanguoData();
