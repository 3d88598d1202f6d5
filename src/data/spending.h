#pragma once
#include "data/table.h"

struct ConsumeTemplateData {   // a tier of the spending activity
    int id = 0;                // from 1
    int gold = 0;              // reaches it
    int gift1 = 0, gift2 = 0;  // to choose from
};
const Table<ConsumeTemplateData>& consumeData();

struct PartyRebateTemplateData {  // a good that is paid with one item and returned with another
    int id = 0;
    std::string type, percent;
    int costType = 0, costId = 0, itemType = 0, itemId = 0;
    std::string itemAmount, name;
};
const Table<PartyRebateTemplateData>& partyRebateData();
