/*
 * Loads the altars and the prizes that can be drawn at them into two tables, keyed by id and
 * awardId.
 */
#include "data/altarShop.h"

namespace {

Table<CliffordTemplateData> altars;
const TableFile altarFile("app_altar.csv", altars, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.gold);
    return d.id;
});

Table<CliffordAwaryTemplateData> awards;
const TableFile awardFile("app_awardPool.csv", awards, [](const Row& row, auto& d) {
    row(0, d.awardId, d.poolCode);
    // The Prize base starts at column 3, so column 2 is passed over, and point is read on its own
    // from column 7.
    row(3, d);
    row(7, d.point);
    return d.awardId;
});

}  // namespace

const Table<CliffordTemplateData>& cliffordData() { return altars; }
const Table<CliffordAwaryTemplateData>& cliffordAwaryData() { return awards; }
