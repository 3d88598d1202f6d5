#pragma once
#include "data/table.h"

struct HuaRongTemplateData : Prize {  // what solving a board gives
    int mapId = 0;
};
const Table<HuaRongTemplateData>& huaRongData();
