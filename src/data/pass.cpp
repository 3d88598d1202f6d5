/*
 * Reads the rewards and the tasks of the pass into two tables, each keyed by its own id.
 */
#include "data/pass.h"

namespace {

Table<PassRewardTemplateData> rewards;
const TableFile rewardFile("app_passReward.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.score, d);
    return d.id;
});

Table<PassTaskTemplateData> tasks;
const TableFile taskFile("app_passTask.csv", tasks, [](const Row& row, auto& d) {
    // The bare d is the base Prize, whose columns lie between taskPoint and the answers.
    row(0, d.id, d.type, d.dsc, d.taskPoint, d, d.answerList, d.dscw, d.dscr);
    return d.id;
});

}  // namespace

const Table<PassRewardTemplateData>& passRewardData() { return rewards; }
const Table<PassTaskTemplateData>& passTaskData() { return tasks; }
