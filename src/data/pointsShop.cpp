/*
 * Fills a table, keyed by id, with what points can buy, its price and its exchange limit.
 */
#include "data/pointsShop.h"

namespace {

Table<PointsShopTemplateData> goods;
const TableFile goodFile("app_scoreExchange.csv", goods, [](const Row& row, auto& d) {
    row(0, d.id, d.des, d.needScore, d.exchangeObj, d.maxNum);
    return d.id;
});

}  // namespace

const Table<PointsShopTemplateData>& pointsShopDic() { return goods; }
