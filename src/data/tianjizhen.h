/*
 * Declares a cost record that is itself a Prize, and its table.
 */
#pragma once
#include "data/table.h"

struct TianjizhenCostTemplateData : Prize {  // a collection item
    int id = 0, level = 0, horn = 0, prop = 0, time = 0;
};
const Table<TianjizhenCostTemplateData>& tianjizhenCostData();
