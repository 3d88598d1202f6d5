#pragma once
#include "data/table.h"

struct CrazyOfferTemplateData : TextPrize {  // a limited offer
    std::string code;                        // its place, from 1
    std::string time;
    std::string shopId;  // of the article that prices and sells it
};
const Table<CrazyOfferTemplateData>& crazyPlacateData();
const Table<CrazyOfferTemplateData>& crazyWantedData();
