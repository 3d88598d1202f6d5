/*
 * Reads id and name itself and leaves the columns from 2 on to readCollection; rows are keyed by
 * id.
 */
#include "data/gatherExchange.h"

namespace {

Table<CollectionTempData> exchanges;
const TableFile exchangeFile("app_gatherNewExchange.csv", exchanges, [](const Row& row, auto& d) {
    row(0, d.id, d.name);
    readCollection(row, 2, d);
    return d.id;
});

}  // namespace

const Table<CollectionTempData>& gatherNewExchangeData() { return exchanges; }
