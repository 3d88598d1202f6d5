#pragma once
#include "data/table.h"

struct MoneyTreeTemplateData : Prize {  // a step; its item is what a paid game uses up
    struct Coin : Prize {               // itemNum: the gold that one is worth
        int times = 0;                  // how many fall
    };
    int codeId = 0, money = 0, moneyType = 0;
    double freeMultiple = 0, payMultiple = 0;  // of a free game and a paid one
    std::string normalSpeed, multipleSpeed;    // likewise: the slowest and the fastest coin, 3|7
    std::string timeShow;
    std::vector<Coin> getMoneyList;
};
const Table<MoneyTreeTemplateData>& moneyTreeData();
