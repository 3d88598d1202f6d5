/*
 * Reads the blessing boxes and the wishes from their CSV files and gives read-only access to both
 * tables.
 */
#include "data/wishPool.h"

namespace {

Table<WishpoolRewardTemplateData> boxes;
const TableFile boxFile("app_blessBox.csv", boxes, [](const Row& row, auto& d) {
    row(0, d.id, d.need, d.item);
    return d.id;
});

Table<WishpoolTemplateData> wishes;
const TableFile wishFile("app_wishPool.csv", wishes, [](const Row& row, auto& d) {
    // The cells follow this order, not that of the fields in the struct.
    row(0, d.id, d.type, d.name, d.desc, d.need, d.item, d.show);
    return d.id;
});

}  // namespace

const Table<WishpoolRewardTemplateData>& wishpoolReward() { return boxes; }
const Table<WishpoolTemplateData>& wishpoolData() { return wishes; }
