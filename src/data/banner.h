#pragma once
#include "data/item.h"

struct VexilTemplateData : BagItemTemplate {
    struct BreakItem {
        int codeId = 0, num = 0;
    };
    struct TransItem {
        std::string codeId, needNum, backNum;
    };
    int type = 0, lv = 0;
    int addType = 0, addValue = 0, addType1 = 0, addValue1 = 0;  // two bonuses
    int cost = 0;
    bool canBreak = false, canTrans = false, canCom = false;
    std::optional<BreakItem> breakItem;  // what breaking it up gives
    int codeId = 0, canComId = 0, completeId = 0;
    std::vector<TransItem> transItems;  // what it can be turned into
};
const Table<VexilTemplateData>& vexilData();

struct VexilAppendData {  // what a banner set gives at a level
    int id = 0;           // the level
    double attackAdd = 0;
    int powerAdd = 0;
    double bloodAdd = 0;
    int speedAdd = 0;
    std::string des;
};
const Table<VexilAppendData>& vexilAppendData();
