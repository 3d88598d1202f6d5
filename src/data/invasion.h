#pragma once
#include "data/table.h"

struct ExpandPrizeTemplateData : Prize {  // a county's prize
    struct Price {
        int cost = 0, shopId = 0;
    };
    int codeId = 0;  // its group times 10 and more
    int countyId = 0, moneyTimes = 0;
    std::string des;
    std::array<Price, 3> moneyList;
};
const Table<ExpandPrizeTemplateData>& expandPrizeData();
