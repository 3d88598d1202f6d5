/*
 * Reads the board's cells and the shop's goods into two tables, cells keyed by index and goods by
 * shopId.
 */
#include "data/getRich.h"

namespace {

Table<RichActTemplateData> cells;
const TableFile cellFile("app_Threebecomerichcell.csv", cells, [](const Row& row, auto& d) {
    // The lone d fills the Prize base, between des and poker.
    row(0, d.index, d.groupnum, d.des, d, d.poker);
    return d.index;
});

Table<RichActShopTemplateData> goods;
const TableFile goodFile("app_Threebecomerichshop.csv", goods, [](const Row& row, auto& d) {
    row(0, d.shopId, d.addNum);
    return d.shopId;
});

}  // namespace

const Table<RichActTemplateData>& richActData() { return cells; }
const Table<RichActShopTemplateData>& richActShopData() { return goods; }
