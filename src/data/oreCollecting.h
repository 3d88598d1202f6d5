#pragma once
#include "data/table.h"

struct CollectionStoneAwardTemplateData : Prize {  // a rank award
    int id = 0, needPoint = 0;
    int rankCap = 0, rankBottom = 0;  // in no column
};
const std::vector<CollectionStoneAwardTemplateData>& collectionStoneRankData();
