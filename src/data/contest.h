#pragma once
#include "data/table.h"

struct ContestTemplateData {  // an award of the hero contest
    int awardID = 0, awardType = 0;
    int winNum = 0;  // the wins that it asks for
    std::array<Prize, 5> rewardList;
};
const Table<ContestTemplateData>& contestAwardData();
const Table<ContestTemplateData>& contestTenAwardData();  // for winning streaks: the awards of type 4
