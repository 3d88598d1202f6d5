/*
 * Loads the banquet's exchange offers, ranks, score gifts and costs. The offers go into a vector
 * and need no key, while the other three are tables keyed by id.
 */
#include "data/banquet.h"

namespace {

std::vector<DinnerExchangeTemplateData> offers;
const TableFile offerFile("app_dinnerScore.csv", offers,
                          [](const Row& row, auto& d) { row(0, d.id, d.score, d.item); });

Table<DinnerRankTemplateData> ranks;
const TableFile rankFile("app_dinner.csv", ranks, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.reward, d.score);
    return d.id;
});

Table<DinnerGiftTemplateData> gifts;
const TableFile giftFile("app_dinnerGift.csv", gifts, [](const Row& row, auto& d) {
    row(0, d.id, d.score, d.popularity, d.gift);
    return d.id;
});

Table<DinnerCostTemplateData> costs;
const TableFile costFile("app_dinnerCost.csv", costs, [](const Row& row, auto& d) {
    // The cost and the three prizes of itemList stand between id and maxNum, so the place of
    // maxNum and name depends on how many columns a Prize takes.
    row(0, d.id, d.cost, d.itemList, d.maxNum, d.name);
    return d.id;
});

}  // namespace

const std::vector<DinnerExchangeTemplateData>& dinnerExchangeData() { return offers; }
const Table<DinnerRankTemplateData>& dinnerRankData() { return ranks; }
const Table<DinnerGiftTemplateData>& dinnerGiftData() { return gifts; }
const Table<DinnerCostTemplateData>& dinnerCostData() { return costs; }
