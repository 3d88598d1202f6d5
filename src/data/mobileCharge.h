#pragma once
#include "data/table.h"

struct PelmCDKeyTemplateData {
    std::string ID;      // the tier, from 1
    std::string amount;  // the gold to buy for it
    std::string des;
};
const Table<PelmCDKeyTemplateData>& pelmCDKeyData();
