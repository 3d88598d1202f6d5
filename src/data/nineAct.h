/*
 * Declares a band of places with its prize, and its table.
 */
#pragma once
#include "data/table.h"

struct NiceYearRankTemplateData : TextPrize {
    std::string id;
    std::string first, end;  // the places
};
const Table<NiceYearRankTemplateData>& niceYearRankData();
