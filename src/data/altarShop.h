#pragma once
#include "data/table.h"

struct CliffordTemplateData {  // an altar
    int id = 0;                // its tab, from 1
    std::string name;
    int gold = 0;  // one draw
};
const Table<CliffordTemplateData>& cliffordData();

struct CliffordAwaryTemplateData : Prize {
    int awardId = 0;
    int poolCode = 0;  // its altar times 100 and more
    int point = 0;     // the order in which an altar shows its prizes
};
const Table<CliffordAwaryTemplateData>& cliffordAwaryData();
