/*
 * Loads hero scores into a table by heroCode and exchange offers into a list. The list has no key:
 * it keeps file order and also rows that repeat an id.
 */
#include "data/superHire.h"

namespace {

Table<SuperHireScoreTemplateData> scores;
const TableFile scoreFile("app_superHireScore.csv", scores, [](const Row& row, auto& d) {
    row(0, d.heroCode, d.score, d.weight);
    return d.heroCode;
});

std::vector<ExchangeTempData> offers;
const TableFile offerFile("app_superHireExchange.csv", offers,
                          [](const Row& row, auto& d) { row(0, d.id, d.desc, d.needObj, d.exchangeObj, d.limitNum); });

}  // namespace

const Table<SuperHireScoreTemplateData>& superHireScoreData() { return scores; }
const std::vector<ExchangeTempData>& superHireExchangeData() { return offers; }
