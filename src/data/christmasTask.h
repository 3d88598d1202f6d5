#pragma once
#include "data/table.h"

struct ChristmasTaskTemplateData : Prize {
    int id = 0, type = 0;
    // What the task's own screen asks for: an article, heroes, or the words or picture pieces to collect.
    int cond1 = 0, cond2 = 0, cond3 = 0, cond4 = 0, cond5 = 0, cond6 = 0, cond7 = 0, cond8 = 0, cond9 = 0, cond10 = 0;
    std::string des;
    int complete = 0;
    int completeCost = 0;  // finishes it at once
};
const Table<ChristmasTaskTemplateData>& christmasTaskData();
