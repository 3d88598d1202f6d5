#pragma once
#include "data/table.h"

struct MagpiebridgeTemplateData : Prize {  // a cell of the bridge, with a gift box
    int id = 0;
    int type = 0;  // 1 or 2: whose half it is
    std::string condition;
};
const Table<MagpiebridgeTemplateData>& magpiebridgeData();
