/*
 * Loads the investment goods, keyed by codeId.
 */
#include "data/investGoods.h"

namespace {

Table<InvestGoodsTemplateData> goods;
const TableFile goodFile("app_itempersell.csv", goods, [](const Row& row, auto& d) {
    row(0, d.codeId, d, d.costNum, d.shopCode);
    // Pairs of amount and day from columns 6 to 17; a pair without an amount is dropped.
    for (size_t column = 6; column <= 16; column += 2)
        if (const int num = row.i(column)) d.propInfoList.push_back({num, row.i(column + 1)});
    return d.codeId;
});

}  // namespace

const Table<InvestGoodsTemplateData>& investGoodsData() { return goods; }
