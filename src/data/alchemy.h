#pragma once
#include "data/table.h"

struct AlchemyTemplateData {
    int id = 0;
    std::array<Prize, 5> items;  // the product and its four materials, without counts
    int min = 0, max = 0;
};
const Table<AlchemyTemplateData>& alchemyData();
