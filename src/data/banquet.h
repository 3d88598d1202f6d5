/*
 * Records of the banquet with their read-only accessors. They hold their prizes as named members
 * rather than extending Prize, since a cost record has several of them with different roles.
 */
#pragma once
#include "data/table.h"

struct DinnerExchangeTemplateData {
    int id = 0, score = 0;
    Prize item;
};
const std::vector<DinnerExchangeTemplateData>& dinnerExchangeData();

struct DinnerRankTemplateData {
    int id = 0, type = 0;
    Prize reward;
    int score = 0;
};
const Table<DinnerRankTemplateData>& dinnerRankData();

struct DinnerGiftTemplateData {
    int id = 0, score = 0, popularity = 0;
    Prize gift;
};
const Table<DinnerGiftTemplateData>& dinnerGiftData();

struct DinnerCostTemplateData {
    int id = 0;
    Prize cost;
    /* The array has three places even when a row gives fewer prizes. */
    std::array<Prize, 3> itemList;
    int maxNum = 0;
    std::string name;
};
const Table<DinnerCostTemplateData>& dinnerCostData();
