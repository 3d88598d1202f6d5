/*
 * Loads the tasks, score steps and daily sales of the seven days, each record taking its prize
 * from the columns where d itself is passed.
 */
#include "data/heroSoaring.h"

namespace {

Table<Task7DaysTemplateData> tasks;
const TableFile taskFile("app_heroSoaringTask.csv", tasks, [](const Row& row, auto& d) {
    row(0, d.taskId, d.name, d.group, d.triType, d.completeType, d.completeValue, d.completeValue2, d.taskScore, d);
    return d.taskId;
});

Table<Task7DaysScoreTemplateData> steps;
const TableFile stepFile("app_heroSoaringScore.csv", steps, [](const Row& row, auto& d) {
    // The score is both a field and the key of its step.
    row(0, d.score, d);
    return d.score;
});

Table<Task7DaySaleTemplateData> sales;
const TableFile saleFile("app_heroSoaringSale.csv", sales, [](const Row& row, auto& d) {
    row(0, d.day, d.shopId, d.oldSale, d.newSale, d);
    // Sales are found by day; shopId is only a field.
    return d.day;
});

}  // namespace

const Table<Task7DaysTemplateData>& task7DaysData() { return tasks; }
const Table<Task7DaysScoreTemplateData>& task7DaysScoreData() { return steps; }
const Table<Task7DaySaleTemplateData>& task7DaySaleData() { return sales; }
