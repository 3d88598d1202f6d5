#pragma once
#include "data/table.h"

struct EggPrizeShowData : Prize {
    int id = 0;
};
const std::vector<EggPrizeShowData>& eggPrizeShowData();
const Table<int>& eggGold();  // the price of the n-th egg
