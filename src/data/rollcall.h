#pragma once
#include "data/table.h"

struct RollcallHeroTempData {  // a hero who can be called
    int heroCode = 0;
    std::string heroName, heroDes, heroPic;
    int proportion = 0;
};
const std::vector<RollcallHeroTempData>& rollcallHero();

struct RollcallConsumeTempData : Prize {  // the cost of a call, by the number of locks
    int lockNum = 0;
};
const Table<RollcallConsumeTempData>& rollcallConsume();

struct RollcallRewardTemplateData {
    int rewardID = 0, rewardType = 0;
    std::vector<std::string> rewardCondition;
    std::string desc;
    std::array<Prize, 1> rewardArr;
};
const Table<RollcallRewardTemplateData>& rollcallReward();
