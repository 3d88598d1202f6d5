/*
 * Loads the cells of the bridge into a table keyed by id.
 */
#include "data/loversBridge.h"

namespace {

Table<MagpiebridgeTemplateData> cells;
const TableFile cellFile("app_magpiebridge.csv", cells, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.itemId, d.condition);
    // The row supplies only itemId; type and count are the same for every cell.
    d.itemType = Prize::GIFT_BOX;
    d.itemNum = 1;
    return d.id;
});

}  // namespace

const Table<MagpiebridgeTemplateData>& magpiebridgeData() { return cells; }
