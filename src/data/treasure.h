#pragma once
#include "data/table.h"

struct TreasureTemplateData : Prize {  // of the treasure investment
    int id = 0;
    int costItemType = 0, costItemId = 0, costItemNum = 0;  // of one investment
    int investLimit = 0, capacity = 0, desc = 0;
};
const Table<TreasureTemplateData>& treasureData();

struct TreasureShowTemplateData : Prize {  // what the stone extraction can give
    int id = 0;
};
const std::vector<TreasureShowTemplateData>& treasureShowList();

struct SearchTreasureTemplateData {  // of the weekly search
    int id = 0, weekid = 0;
    Prize reward;
    std::string text;
};
namespace GameTemplateData2 {
const Table<SearchTreasureTemplateData>& treasureData();
}
