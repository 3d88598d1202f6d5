#pragma once
#include "data/table.h"

struct TigerTurntableTemplateData {
    int giftCode = 0;
    Prize reward;
    std::string info;
};
const Table<TigerTurntableTemplateData>& tigerTurntableData();

struct DreamEventTemplateData {  // what the dream machine can land on
    std::string id;
    int type = 0;  // 1, 2 or 3
    std::string desc;
    Prize item;
};
const Table<DreamEventTemplateData>& dreamEventData();
