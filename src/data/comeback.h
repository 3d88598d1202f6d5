/*
 * Declares the rows of a task table, each with a list of gifts, looked up by task id.
 */
#pragma once
#include "data/table.h"

struct RebackAwardVo {  // a task for returning players
    int taskId = 0, type = 0;
    std::string name;
    int taskType = 0;
    std::string reqData1, reqData2;
    std::vector<Prize> giftData;
};
const Table<RebackAwardVo>& rebackAwardData();
