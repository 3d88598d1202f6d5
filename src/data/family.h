#pragma once
#include "data/table.h"

struct FamilyinformationTemplateData {
    int code = 0;       // the family's level
    int familyexp = 0;  // fills the level
    int elderNum = 0, population = 0;
};
const Table<FamilyinformationTemplateData>& familyinformationData();

struct FamilystandardlistTemplateData : Prize {
    int index = 0;
};
const Table<FamilystandardlistTemplateData>& familystandardlistData();
