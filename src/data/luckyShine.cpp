/*
 * Loads the wheel's prizes and the times per VIP level into keyed tables, and the shop offers into
 * a vector without a key.
 */
#include "data/luckyShine.h"

namespace {

Table<DoubleRotationVipTemplateData> vipLevels;
const TableFile vipLevelFile("app_luckyShineVip.csv", vipLevels, [](const Row& row, auto& d) {
    row(0, d.id, d.times);
    return d.id;
});

Table<DoubleRotationTemplateData> prizes;
const TableFile prizeFile("app_luckyShine.csv", prizes, [](const Row& row, auto& d) {
    row(0, d.id, d.item);
    // Read by its own column number, as index does not directly follow the item.
    row(7, d.index);
    return d.id;
});

std::vector<DoubleRotationExchangeTemplateData> offers;
const TableFile offerFile("app_luckyShineShop.csv", offers, [](const Row& row, auto& d) {
    row(0, d.id);
    // Column 1 is passed over; the score stands before the item.
    row(2, d.score, d.item);
});

}  // namespace

const Table<DoubleRotationVipTemplateData>& doubleRotationVipData() { return vipLevels; }
const Table<DoubleRotationTemplateData>& doubleRotationData() { return prizes; }
const std::vector<DoubleRotationExchangeTemplateData>& doubleRotationExchangeData() { return offers; }
