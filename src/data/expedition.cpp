/*
 * Loads the expedition stages by stageId and the offers of its shop as a list in order of id.
 */
#include "data/expedition.h"

namespace {

Table<ExpedStageVo> stages;
const TableFile stageFile("app_expeditionStage.csv", stages, [](const Row& row, auto& d) {
    row(0, d.stageId, d.stageName, d.stageIcon, d.limitTimes, d.silver, d.legacy, d.pokerId);
    return d.stageId;
});

std::vector<ExchangeTempData> offers;
// This file has no type column, so needObj starts at column 2, where readExchange() would look for
// the type; type stays 0.
const TableFile offerFile(
    "app_expeditionShop.csv", offers, [](const Row& row, auto& d) { row(0, d.id, d.desc, d.needObj, d.exchangeObj); },
    sortedBy(offers, &ExchangeTempData::id));

}  // namespace

const Table<ExpedStageVo>& expeditionStageData() { return stages; }
const std::vector<ExchangeTempData>& expeditionExchangeData() { return offers; }
