/*
 * Fills the table of exchange offers, keyed by id, from its CSV file; column 1 is skipped.
 */
#include "data/specialExchange.h"

namespace {

Table<ActExchangeTemplateData> offers;
const TableFile offerFile("app_specialExchange.csv", offers, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.needObj, d.exchangeObj, d.exchangeMax);
    return d.id;
});

}  // namespace

const Table<ActExchangeTemplateData>& actExchangeData() { return offers; }
