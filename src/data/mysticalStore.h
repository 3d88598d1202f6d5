#pragma once
#include "data/table.h"

struct MysticalStoreTemplateData {  // a treasure box
    int id = 0, key = 0, keyGold = 0;
    int gold = 0, goldTen = 0;  // for opening one, and ten
    std::string name, des;
};
const Table<MysticalStoreTemplateData>& mysticalStoreData();
