#pragma once
#include "data/table.h"

struct EquipImproveTemplate {  // what improving a piece takes
    int codeId = 0;
    std::array<Prize, 4> materialList;
};
const Table<EquipImproveTemplate>& equipImproveData();

struct EquipStrongTemplateData {  // what strengthening takes
    int id = 0;
    Prize costItem1, costItem2;
};
const Table<EquipStrongTemplateData>& equipStrong();

struct RefiningExpTemplateData : Prize {  // the cost of a refining
    int id = 0;                           // its number
    int addExp = 0, showReturn = 0;
};
const Table<RefiningExpTemplateData>& refiningExpData();
