/*
 * Three records that extend Prize: a task is found by taskId and carries a taskScore, a score step
 * is found by its score, and a sale by its day.
 */
#pragma once
#include "data/table.h"

// Seven days of tasks, points and a daily sale.
struct Task7DaysTemplateData : Prize {
    int taskId = 0;
    std::string name;
    int group = 0, triType = 0, completeType = 0, completeValue = 0, completeValue2 = 0, taskScore = 0;
};
const Table<Task7DaysTemplateData>& task7DaysData();

struct Task7DaysScoreTemplateData : Prize {
    int score = 0;
};
const Table<Task7DaysScoreTemplateData>& task7DaysScoreData();

struct Task7DaySaleTemplateData : Prize {
    int day = 0, shopId = 0, oldSale = 0, newSale = 0;
};
const Table<Task7DaySaleTemplateData>& task7DaySaleData();
