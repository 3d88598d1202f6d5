/*
 * Loads the promotions of heroes, keyed by heroCode, and the shops they point to, keyed by shopId;
 * a caller goes from one table to the other.
 */
#include "data/heroPromotion.h"

namespace {

Table<HeroPromotionTemplateData> promotions;
const TableFile promotionFile("app_heroPromotion.csv", promotions, [](const Row& row, auto& d) {
    row(0, d.heroCode, d.shopId1, d.shopId2, d.shopId3, d.shopId4, d.shopId5);
    return d.heroCode;
});

Table<HeroPromotionShopTemplateData> shops;
const TableFile shopFile("app_heroPromotionShop.csv", shops, [](const Row& row, auto& d) {
    row(0, d.shopId);
    // Column 1 is passed over, so seat needs its own read.
    row(2, d.seat);
    d.items = row.run(3, 6);
    return d.shopId;
});

}  // namespace

const Table<HeroPromotionTemplateData>& heroPromotionData() { return promotions; }
const Table<HeroPromotionShopTemplateData>& heroPromotionShopData() { return shops; }
