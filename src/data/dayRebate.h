#pragma once
#include "data/table.h"

struct RebateTemplateData {  // a day of a pack; its seven days follow each other
    int id = 0;
    int num = 0;  // the price of the pack
    int cost = 0;
    Prize reward;
};
const Table<RebateTemplateData>& rebateData();
