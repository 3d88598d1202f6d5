/*
 * Loads the black market's goods, keyed by id.
 */
#include "data/blackMarket.h"

namespace {

Table<ShopTemplateData> goods;
const TableFile goodFile("app_balckmarket.csv", goods, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d, d.costType, d.costId, d.cost, d.num);
    // A cell of gem becomes shop/gem, the form that imgKey has after loading.
    d.imgKey.insert(0, "shop/");
    return d.id;
});

}  // namespace

const Table<ShopTemplateData>& blackShopData() { return goods; }
