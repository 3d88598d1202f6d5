/*
 * Reads the cost table, whose rows hold an id and then five prizes, and gives read-only access to
 * it.
 */
#include "data/zhenbaoge.h"

namespace {

Table<ZhenbaogeCostTemplateData> pavilionCosts;
const TableFile pavilionCostFile("app_zhenbaogeCost.csv", pavilionCosts, [](const Row& row, auto& d) {
    row(0, d.id, d.rewardList);
    return d.id;
});

}  // namespace

const Table<ZhenbaogeCostTemplateData>& zhenbaogeCostData() { return pavilionCosts; }
