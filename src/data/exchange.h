#pragma once
#include "data/table.h"

struct ExchangeTempData {  // an offer of an exchange shop
    int id = 0;
    std::string desc;
    int type = 0;
    Prize needObj, exchangeObj;  // handed in, and given for it
    int changeMax = 0, limitType = 0, limitNum = 0;
};
int readExchange(const Row&, ExchangeTempData&);  // the nine columns that most exchange files have
