#pragma once
#include "data/table.h"

struct RedRobRoundTemplateData {  // a stage of the day, from 1
    int id = 0, score = 0, num = 0, gold = 0;
};
const Table<RedRobRoundTemplateData>& redRobRoundData();

struct RedRobTemplateData {
    int id = 0;  // the place
    Prize item;  // without a count
};
const Table<RedRobTemplateData>& redRobData();
