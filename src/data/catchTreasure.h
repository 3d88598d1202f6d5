#pragma once
#include "data/table.h"

struct CatchTreasureData : Prize {  // an item that falls
    int id = 0;
    std::string imgId;
};
const std::vector<CatchTreasureData>& catchTreasureDataList();
