/*
 * Reads the items that can be recycled, with their gold, into a table by id.
 */
#include "data/recycle.h"

namespace {

Table<BackRecycleTemplateData> items;
const TableFile itemFile("app_backRecycle.csv", items, [](const Row& row, auto& d) {
    row(0, d.id, d.des, d.itemId, d.gold);
    return d.id;
});

}  // namespace

const Table<BackRecycleTemplateData>& backRecycleData() { return items; }
