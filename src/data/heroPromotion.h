/*
 * A promotion names up to five shops by id, and each shop record holds the items, so reading an
 * offer takes two lookups.
 */
#pragma once
#include "data/table.h"

struct HeroPromotionTemplateData {
    int heroCode = 0;
    int shopId1 = 0, shopId2 = 0, shopId3 = 0, shopId4 = 0, shopId5 = 0;  // of heroPromotionShopData
};
const Table<HeroPromotionTemplateData>& heroPromotionData();

struct HeroPromotionShopTemplateData {
    int shopId = 0, seat = 0;
    std::vector<Prize> items;
};
const Table<HeroPromotionShopTemplateData>& heroPromotionShopData();
