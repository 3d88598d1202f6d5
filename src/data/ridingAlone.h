#pragma once
#include "data/table.h"

struct RidingAloneTemplateData {  // a step, in a city of its own
    int id = 0;
    Prize item;
    int need = 0, city = 0;
    std::string name;
    int score = 0, addScore = 0;
};
const Table<RidingAloneTemplateData>& ridingAloneData();
