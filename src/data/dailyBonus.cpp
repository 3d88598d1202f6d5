/*
 * Loads the descriptions of the daily activities, keyed by activity id.
 */
#include "data/dailyBonus.h"

namespace {

Table<DailyCritActivityTemplate> activities;
const TableFile activityFile("app_randomAct.csv", activities, [](const Row& row, auto& d) {
    row(0, d.id, d.description);
    return d.id;
});

}  // namespace

const Table<DailyCritActivityTemplate>& dailyCritActivityData() { return activities; }
