/*
 * Declares the rows of the board and its shop; shopId and addNum stay text as read.
 */
#pragma once
#include "data/table.h"

struct RichActTemplateData : Prize {  // a cell of the board
    int index = 0, groupnum = 0;
    std::string des;
    int poker = 0;
};
const Table<RichActTemplateData>& richActData();

struct RichActShopTemplateData {
    std::string shopId, addNum;
};
const Table<RichActShopTemplateData>& richActShopData();
