#pragma once
#include "data/table.h"

struct OreTempData {  // a level of a mine
    int id = 0;
    int type = 0, lv = 0;  // the first digit of the id, and its other digits
    int cost = 0, total = 0, totalTime = 0;
};
const std::vector<OreTempData>& oreData();
