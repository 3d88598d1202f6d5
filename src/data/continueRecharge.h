#pragma once
#include "data/table.h"

struct ContinueRechargeTemplateData : Prize {  // a gift box for recharging day after day
    int id = 0, needNum = 0, totalNum = 0;
};
const Table<ContinueRechargeTemplateData>& continueRechargeData();
