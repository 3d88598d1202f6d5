#pragma once
#include "data/table.h"

struct TaxLvTemplateData {
    int id = 0;      // a player level
    int silver = 0;  // of one collection at that level
};
const Table<TaxLvTemplateData>& taxLvData();

struct TaxForceTemplateData {
    int codeId = 0, itemCodeId = 0, itemNum = 0, qCostNum = 0;
};
const Table<TaxForceTemplateData>& taxForceData();
