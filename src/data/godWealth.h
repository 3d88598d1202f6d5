#pragma once
#include "data/table.h"

struct GoldComingData {  // a draw at the god of wealth; how many there are stands in goldComingTimes of GlobalVarData
    int times = 0, needGold = 0, minGold = 0, maxGold = 0, needVip = 0;
};
const Table<GoldComingData>& goldComingData();
