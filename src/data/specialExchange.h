/*
 * An exchange offer, what it takes and gives, in a table keyed by id.
 */
#pragma once
#include "data/table.h"

struct ActExchangeTemplateData {
    int id = 0;
    Prize needObj, exchangeObj;
    int exchangeMax = 0;
};
const Table<ActExchangeTemplateData>& actExchangeData();
