#pragma once
#include "data/table.h"

// Prices that features ask outside a shop.

struct CostTemplateData {
    int id = 0;
    int type = 0, itemId = 0, value = 0;  // the kind and id of what is paid, and how much
};
const Table<CostTemplateData>& costData();

struct CDTemplateData {  // gold that ends a cooldown with so many minutes left
    int minute = 0;
    int taxCostNum = 0, equipUpLvCostNum = 0, trainQuickCostNum = 0;
};
const Table<CDTemplateData>& cdData();
const CDTemplateData* priceOfWait(int seconds);  // null: it is over, or longer than the table knows

struct PayTokenTemplateData {  // prizes of a repeated token purchase
    int timeId = 0;
    SparseList<Prize> items;  // at 0, 1 and 2; a place without a prize stays empty
};
const Table<PayTokenTemplateData>& payTokenData();

const Table<int>& renameGoldData();  // gold of the n-th rename
