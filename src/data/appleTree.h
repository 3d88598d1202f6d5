#pragma once
#include "data/table.h"

struct AppleTreeTemplateData {
    struct Value {
        int value = 0, times = 0;
    };
    int dayId = 0;  // the number of the pick
    std::vector<Value> valueItemArr;
};
const Table<AppleTreeTemplateData>& appleTreeDic();
