#pragma once
#include "data/table.h"

struct TaskTemplateData {  // a main task
    int id = 0;
    std::string name, icon;
    int type = 0;
    std::string des, completeDes;
    int completeType = 0, completeValue = 0;
    std::vector<Prize> prizeItems;
    int isGotoFinish = 0, finishId = 0;
};
const Table<TaskTemplateData>& taskData();

struct TaskDailyTemplateData {
    int id = 0;
    std::string name, des;
    int total = 0, score = 0;
};
const Table<TaskDailyTemplateData>& taskDailyData();

struct TaskDailyPrizeData {
    int score = 0, giftId = 0;
};
const SparseList<TaskDailyPrizeData>& taskDailyPrizeData();  // by score

struct TaskActiveBean {  // a task of a task activity
    int type = 0, id = 0, giftId = 0;
    std::string des, title;
    int status = 0;  // as the server reports it, in the screen's own copy
    int param1 = 0, param2 = 0;
};
const Table<std::vector<TaskActiveBean>>& taskActiveData();  // by activity type

struct GlobalProductionTempData {
    int id = 0;
    std::vector<Prize> items;
};
const Table<GlobalProductionTempData>& globalProductionData();
