/*
 * Reads tasks, score prizes and production lists from five CSV files into tables that stay private
 * to this source. Each reader copies columns by position into one record and returns the key to
 * file it under. The accessors at the end lend the same tables by const reference.
 */
#include "data/task.h"

namespace {

Table<TaskTemplateData> mainTasks;
// The table is defined ahead of its TableFile because objects of one source file are constructed
// from top to bottom, and the TableFile is handed the table.
const TableFile mainTaskFile("app_taskMain.csv", mainTasks, [](const Row& row, TaskTemplateData& d) {
    row(0, d.id, d.name, d.des, d.icon, d.type, d.completeDes, d.completeType, d.completeValue);
    d.prizeItems = row.run(10, 16);
    row(19, d.isGotoFinish, d.finishId);
    return d.id;
});

Table<TaskDailyTemplateData> dailyTasks;
const TableFile dailyTaskFile("app_taskDay.csv", dailyTasks, [](const Row& row, TaskDailyTemplateData& d) {
    row(0, d.id, d.name, d.des);
    row(5, d.total, d.score);
    return d.id;
});

SparseList<TaskDailyPrizeData> scorePrizes;
const TableFile scorePrizeFile("app_taskFen.csv", scorePrizes, [](const Row& row, TaskDailyPrizeData& d) {
    row(0, d.score, d.giftId);
    return d.score;
});

Table<std::vector<TaskActiveBean>> activityTasks;
const TableFile activityTaskFile("app_taskAct.csv", activityTasks, [](const Row& row, TaskActiveBean& d) {
    row(0, d.id, d.type, d.param1, d.param2, d.giftId);
    row(8, d.des, d.title);
    // Tasks of one type share a list, so the key is the type and not the id: two rows of type 3
    // end up in one vector.
    return d.type;
});

Table<GlobalProductionTempData> productions;
int readProduction(const Row& row, GlobalProductionTempData& d) {
    row(0, d.id);
    d.items = row.run(2, 14);
    return d.id;
}
const TableFile productionFile("app_globalProduction.csv", productions, readProduction);

}  // namespace

const Table<TaskTemplateData>& taskData() { return mainTasks; }
const Table<TaskDailyTemplateData>& taskDailyData() { return dailyTasks; }
const SparseList<TaskDailyPrizeData>& taskDailyPrizeData() { return scorePrizes; }
const Table<std::vector<TaskActiveBean>>& taskActiveData() { return activityTasks; }
const Table<GlobalProductionTempData>& globalProductionData() { return productions; }
