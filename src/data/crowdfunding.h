/*
 * Declares two tables whose rows are prizes themselves, so a row can be handed over wherever a
 * Prize is expected.
 */
#pragma once
#include "data/table.h"

struct CrowdfundTemplateData : Prize {
    int crowedId = 0;
    int payType = 0;  // 1: on the first tab
    int random = 0, stage1 = 0, probability1 = 0, probability2 = 0, probability3 = 0;
    int shopId = 0, price1 = 0, price2 = 0;
};
const Table<CrowdfundTemplateData>& crowdfundingData();

struct CrowdfundingScoreTemplateData : Prize {  // what the points buy
    int scoreId = 0, needscore = 0, payType = 0;
};
const Table<CrowdfundingScoreTemplateData>& crowdfundingScoreData();
