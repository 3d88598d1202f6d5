/*
 * Scores are looked up by hero code; offers are walked as a list.
 */
#pragma once
#include "data/exchange.h"
#include "data/table.h"

struct SuperHireScoreTemplateData {
    int heroCode = 0, score = 0, weight = 0;
};
const Table<SuperHireScoreTemplateData>& superHireScoreData();
const std::vector<ExchangeTempData>& superHireExchangeData();
