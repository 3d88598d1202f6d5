/*
 * Reads group-buy goods with their price steps, keyed by codeId.
 */
#include "data/groupBuy.h"

namespace {

Table<GroupBuyNewTemplateData> goods;
const TableFile goodFile("app_groupStore2.csv", goods, [](const Row& row, auto& d) {
    row(0, d.codeId, d, d.selfNumMax, d.prizeOld);
    // Steps take pairs of columns, 6 and 7 for the first up to 12 and 13 for the fourth, so
    // groupLimit follows at 14.
    for (size_t i = 0; i < d.groupNumList.size(); ++i)
        row(6 + 2 * i, d.groupNumList[i].groupNum, d.groupNumList[i].prizeNow);
    row(14, d.groupLimit);
    return d.codeId;
});

}  // namespace

const Table<GroupBuyNewTemplateData>& groupBuyNewData() { return goods; }
