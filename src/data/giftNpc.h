#pragma once
#include "data/table.h"

struct ActSendGiftNpcTemplateData {
    int shopID = 0, times = 0, itemID = 0;
    Prize reward;
};
const Table<SparseList<ActSendGiftNpcTemplateData>>& actSendGiftNpcData();  // by `itemID`, then by `times`
