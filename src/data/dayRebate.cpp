/*
 * Loads the days of the packs, keyed by id; columns 2 and 3 of a row are passed over.
 */
#include "data/dayRebate.h"

namespace {

Table<RebateTemplateData> days;
const TableFile dayFile("app_dayRebate.csv", days, [](const Row& row, auto& d) {
    row(0, d.id, d.num);
    row(4, d.cost, d.reward);
    return d.id;
});

}  // namespace

const Table<RebateTemplateData>& rebateData() { return days; }
