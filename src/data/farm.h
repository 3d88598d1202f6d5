#pragma once
#include "data/table.h"

struct SeedTemplateData {
    int id = 0, type = 0, seedID = 0, seedType = 0, seedGrow = 0, productType = 0, productId = 0, growRate = 0;
    int shopID = 0, matureImg = 0;
};
const std::vector<SeedTemplateData>& seedData();

struct LandTemplateData {  // a plot
    std::string index;
    std::string cost, vip;              // the gold and the VIP level that open it
    std::vector<std::string> seedList;  // the seeds it takes
};
const SparseList<LandTemplateData>& landData();
