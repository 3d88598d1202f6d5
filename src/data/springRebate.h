/*
 * A rebate is a Prize with its grade and day conditions.
 */
#pragma once
#include "data/table.h"

struct SpringRebateTemplateData : Prize {
    int id = 0, gradeType = 0;
    std::string dayTime;
    int dayNum = 0;
};
const Table<SpringRebateTemplateData>& springRebateData();
