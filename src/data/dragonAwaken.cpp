/*
 * Reads the dragon awaken tasks and rewards from two CSV files into lists handed out by const
 * reference. The number that a row reader returns, the id or the index, is where the row is filed.
 */
#include "data/dragonAwaken.h"

namespace {

SparseList<DragonAwakenTaskTemplateData> tasks;
const TableFile taskFile("app_awakenLoongTask.csv", tasks, [](const Row& row, auto& d) {
    row(0, d.id, d.fireTimes, d.taskType, d.times);
    return d.id;
});

SparseList<DragonAwakenRewardTemplateData> rewards;
const TableFile rewardFile("app_awakenLoong.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.index, d.score, d.reward);
    return d.index;
});

}  // namespace

const SparseList<DragonAwakenTaskTemplateData>& dragonAwakenTask() { return tasks; }
const SparseList<DragonAwakenRewardTemplateData>& dragonAwakenReward() { return rewards; }
