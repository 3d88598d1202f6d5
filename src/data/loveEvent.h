#pragma once
#include "data/table.h"

// The love raffle, the love points for gifts, and the love bond.
struct RaffleTemplateData {
    int id = 0;
    Prize reward;
};
const std::vector<RaffleTemplateData>& raffleData();

struct RaffleStandardTemplateData {
    int id = 0, score = 0;
    Prize reward;
};
const Table<RaffleStandardTemplateData>& raffleStandardData();

struct RaffleExchangeTemplateData {
    int id = 0, score = 0;
    Prize item;
};
const std::vector<RaffleExchangeTemplateData>& raffleExchangeData();

struct BuyAndSendTemplateData {
    int id = 0;
    int score = 0;  // love points that the step needs
    Prize item;     // without a count
};
const Table<BuyAndSendTemplateData>& buyAndSendData();

struct LoveDayTemplateData {
    int code = 0, score = 0;
    Prize getItem, costItem;
    int buyTimes = 0;
};
const Table<LoveDayTemplateData>& loveDayData();
