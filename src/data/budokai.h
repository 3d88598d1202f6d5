/*
 * Defines the tournament's titles and stages; the offers reuse ExchangeTempData.
 */
#pragma once
#include "data/exchange.h"
#include "data/table.h"

// The martial tournament.
struct BudokaiTemplateData {  // a title
    int id = 0;
    std::string name;
    int min = 0, max = 0;  // its scores
    // The array has four slots whatever the row holds, so its size does not tell how many prizes a
    // title gives.
    std::array<Prize, 4> itemList;
    int icon = 0;
};
const Table<BudokaiTemplateData>& budokaiOfficialData();

struct BudokaiTimeTemplateData {  // a stage
    int step = 0, time = 0, nextStep = 0;
};
const Table<BudokaiTimeTemplateData>& budokaiTimeData();
const std::vector<ExchangeTempData>& budokaiExchangeData();
