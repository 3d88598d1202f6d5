/*
 * Loads the tournament's titles, stages and exchange offers; titles are keyed by id, stages by
 * step, and offers stay a plain list.
 */
#include "data/budokai.h"

namespace {

Table<BudokaiTemplateData> titles;
const TableFile titleFile("app_wudaochenghao.csv", titles, [](const Row& row, auto& d) {
    // itemList takes the cells of its four prizes in one go, and icon is read from what follows
    // them.
    row(0, d.id, d.name, d.min, d.max, d.itemList, d.icon);
    return d.id;
});

Table<BudokaiTimeTemplateData> stages;
const TableFile stageFile("app_wudaoTiming.csv", stages, [](const Row& row, auto& d) {
    row(0, d.step, d.time, d.nextStep);
    return d.step;
});

std::vector<ExchangeTempData> offers;
const TableFile offerFile("app_wudaoExchange.csv", offers,
                          [](const Row& row, auto& d) { row(0, d.id, d.desc, d.needObj, d.exchangeObj); });

}  // namespace

const Table<BudokaiTemplateData>& budokaiOfficialData() { return titles; }
const Table<BudokaiTimeTemplateData>& budokaiTimeData() { return stages; }
const std::vector<ExchangeTempData>& budokaiExchangeData() { return offers; }
