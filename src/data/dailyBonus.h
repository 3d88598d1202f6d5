#pragma once
#include "data/table.h"

struct DailyCritActivityTemplate {
    int id = 0;  // the day's activity: 1 tax, 2 horse, 3 horse race, 4 five elements ...
    std::string description;
};
const Table<DailyCritActivityTemplate>& dailyCritActivityData();
