#pragma once
#include "data/table.h"

struct GlobalDesTemplateData {  // help texts and tooltips, by fixed ids
    int id = 0;
    std::string des1, des2;
};
const Table<GlobalDesTemplateData>& globalDes();
