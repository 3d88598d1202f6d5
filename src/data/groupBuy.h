#pragma once
#include "data/table.h"

struct GroupBuyNewTemplateData : Prize {
    struct Step {
        int groupNum = 0;  // purchases that reach it
        int prizeNow = 0;  // the price from then on
    };
    int codeId = 0;
    int selfNumMax = 0;  // one player may buy so many
    int prizeOld = 0;    // the price before
    std::array<Step, 4> groupNumList;
    int groupLimit = 0;  // all players together may buy so many
};
const Table<GroupBuyNewTemplateData>& groupBuyNewData();

inline int priceAt(const GroupBuyNewTemplateData& goods, int purchases) {  // of all players
    int price = goods.prizeOld;
    for (const auto& step : goods.groupNumList)
        if (step.prizeNow && purchases >= step.groupNum) price = step.prizeNow;  // a good may have fewer steps
    return price;
}
