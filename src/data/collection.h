#pragma once
#include "data/item.h"

const Table<PropTemplateData>& collectionItemData();
const Table<int>& collectionScore();

struct CollectionTempData {  // an exchange of collection items
    struct Need : Prize {
        int hasNum = 0;  // what the player holds, in the screen's own copy
    };
    int id = 0;
    std::string name, desc;
    int exchangeNum = 0, type = 0;
    std::vector<Need> needItems;
    std::vector<Prize> exchangeItems;
};
void readCollection(const Row&, size_t needs, CollectionTempData&);  // five needs from that column on, then the gift

const Table<CollectionTempData>& collectionData();
