/*
 * Loads the capture boxes into a table by id and the exchange offers into a plain list.
 */
#include "data/cityBox.h"

namespace {

Table<CaptureBoxTemplateData> boxes;
const TableFile boxFile("app_attackCity.csv", boxes, [](const Row& row, auto& d) {
    row(0, d.id);
    row(4, d.cost);
    // cost is column 4 and costGold column 7; the cells between are not read.
    row(7, d.costGold, d.desc);
    return d.id;
});

std::vector<CaptureExchangeTemplateData> offers;
const TableFile offerFile("app_attackExchange.csv", offers, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.score, d.exchangeObj);
});

}  // namespace

const Table<CaptureBoxTemplateData>& captureBoxData() { return boxes; }
const std::vector<CaptureExchangeTemplateData>& captureExchangeData() { return offers; }
