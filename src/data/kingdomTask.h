/*
 * Row types of the task groups and of the rewards, which inherit their prize from TextPrize.
 */
#pragma once
#include "data/table.h"

struct KingdomTemplateData {
    int id = 0, taskGroup = 0;
    std::string name, display;
    int heroCode = 0;
};
const Table<KingdomTemplateData>& kingdomDic();

struct KingdomRewardTemplateData : TextPrize {
    int taskId = 0, weight = 0;
};
const Table<KingdomRewardTemplateData>& kingdomRewardDic();
