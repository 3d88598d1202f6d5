#pragma once
#include "data/table.h"

struct InvestGoodsTemplateData : Prize {  // what the bank invests in
    struct Payout {
        int num = 0;
        int dayNum = 0;  // 0 is the day of purchase
    };
    int codeId = 0;  // the good's number times 100, plus its grade from 1
    int costNum = 0;
    int shopCode = 0;  // of shopData
    std::vector<Payout> propInfoList;
};
const Table<InvestGoodsTemplateData>& investGoodsData();
