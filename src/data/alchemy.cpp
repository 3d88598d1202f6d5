/*
 * Loads the alchemy formulas, keyed by id.
 */
#include "data/alchemy.h"

namespace {

Table<AlchemyTemplateData> formulas;
const TableFile formulaFile("app_alchemy.csv", formulas, [](const Row& row, auto& d) {
    row(0, d.id);
    // Columns 3 and 4 hold min and max, between the product and its first material, so the pairs
    // are picked singly.
    d.items = {row.pair(1), row.pair(5), row.pair(7), row.pair(9), row.pair(11)};
    row(3, d.min, d.max);
    return d.id;
});

}  // namespace

const Table<AlchemyTemplateData>& alchemyData() { return formulas; }
