/*
 * Record types for the soldiers asked for and the rewards of waves, each with a keyed table.
 */
#pragma once
#include "data/table.h"

struct RewardSoldierTemplateData {  // the soldiers asked for
    int id = 0;
    std::string name;
    int type = 0, grade = 0, number = 0;
    std::string heroID, heroName;
};
const Table<RewardSoldierTemplateData>& rewardSoldierData();

struct GiftRewardSoldierTemplateData : Prize {
    int waveId = 0;
    std::string boss;
};
const Table<GiftRewardSoldierTemplateData>& giftRewardSoldierData();
