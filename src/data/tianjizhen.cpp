/*
 * Reads one CSV file of costs into a table keyed by id.
 */
#include "data/tianjizhen.h"

namespace {

Table<TianjizhenCostTemplateData> formationCosts;
const TableFile formationCostFile("app_tianjizhen.csv", formationCosts, [](const Row& row, auto& d) {
    row(0, d.id, d.level, d.horn, d.prop, d.itemId, d.time);
    // The file gives only the itemId; the other two parts of the inherited Prize are fixed here.
    d.itemType = Prize::COLLECTION_ITEM;
    d.itemNum = 1;
    return d.id;
});

}  // namespace

const Table<TianjizhenCostTemplateData>& tianjizhenCostData() { return formationCosts; }
