#pragma once
#include "data/table.h"

struct LanternTemplateData {
    int id = 0;
    std::string img, cost;
    Prize reward;
};
const Table<LanternTemplateData>& lanternData();

struct LanternReachTemplateData {  // a goal
    int id = 0;                    // from 1
    int count = 0;                 // the lanterns that reach it
    Prize reward;
};
const Table<LanternReachTemplateData>& lanternReachData();
