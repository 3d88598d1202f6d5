/*
 * Loads two keyed tables, the task groups and the weighted rewards, and lends each out through a
 * const accessor.
 */
#include "data/kingdomTask.h"

namespace {

Table<KingdomTemplateData> groups;
const TableFile groupFile("app_taskGroup.csv", groups, [](const Row& row, auto& d) {
    row(0, d.id, d.taskGroup, d.name, d.display);
    // Columns 4 to 8 are passed over.
    row(9, d.heroCode);
    return d.id;
});

Table<KingdomRewardTemplateData> rewards;
const TableFile rewardFile("app_meetingTask.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.taskId, d.weight, d);
    return d.taskId;
});

}  // namespace

const Table<KingdomTemplateData>& kingdomDic() { return groups; }
const Table<KingdomRewardTemplateData>& kingdomRewardDic() { return rewards; }
