/*
 * Declares the rows of the dragon awaken tasks and rewards, with read-only access to both lists.
 */
#pragma once
#include "data/table.h"

struct DragonAwakenTaskTemplateData {
    int id = 0, fireTimes = 0, taskType = 0, times = 0;
};
const SparseList<DragonAwakenTaskTemplateData>& dragonAwakenTask();

struct DragonAwakenRewardTemplateData {
    int index = 0, score = 0;
    Prize reward;
};
const SparseList<DragonAwakenRewardTemplateData>& dragonAwakenReward();
