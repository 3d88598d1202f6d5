/*
 * Declares the records for the wishing tree and its event, with an accessor for the table of each.
 */
#pragma once
#include "data/table.h"

struct WishTreeTemplateData : TextPrize {
    /* Text here, while the event's tables go by whole numbers. */
    std::string id;
};
const Table<WishTreeTemplateData>& wishTreeData();

struct ActWishTreeTemplateData : Prize {
    int index = 0, treeType = 0, unlocking = 0, min = 0, max = 0, minAdd = 0, guarantee = 0;
    int position = 0, positionAdd = 0;
};
const Table<ActWishTreeTemplateData>& actWishTreeData();

struct ActWishTreeLvTemplateData {
    int lv = 0, gold = 0, exp = 0;
};
const Table<ActWishTreeLvTemplateData>& actWishTreeLvData();
