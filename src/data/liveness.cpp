/*
 * Loads the daily tasks and the boxes that their points open, each into a table keyed by id.
 */
#include "data/liveness.h"

namespace {

Table<LivenessTemplateData> tasks;
const TableFile taskFile("app_newCross.csv", tasks, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.name, d.desc, d.num, d.score);
    // The six fields above end at column 5, so the prize starts at 6.
    d.item = row.pair(6);
    return d.id;
});

Table<LivenessRewardTemplateData> boxes;
const TableFile boxFile("app_newCrossActive.csv", boxes, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.score);
    d.item = row.pair(3);
    return d.id;
});

}  // namespace

const Table<LivenessTemplateData>& livenessData() { return tasks; }
const Table<LivenessRewardTemplateData>& livenessRewardData() { return boxes; }
