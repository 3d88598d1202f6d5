/*
 * Declares the recycling row and read-only access to its table.
 */
#pragma once
#include "data/table.h"

struct BackRecycleTemplateData {
    int id = 0;
    std::string des;
    int itemId = 0, gold = 0;
};
const Table<BackRecycleTemplateData>& backRecycleData();
