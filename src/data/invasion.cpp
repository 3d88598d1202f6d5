/*
 * Loads the county prizes, keyed by codeId, each with its list of prices.
 */
#include "data/invasion.h"

namespace {

Table<ExpandPrizeTemplateData> prizes;
const TableFile prizeFile("app_threeKingdomInvasion.csv", prizes, [](const Row& row, auto& d) {
    row(0, d.codeId, d.countyId, d.moneyTimes, d);
    // Pairs of cost and shopId start at columns 6, 8 and 10, which leaves 12 for des.
    for (size_t i = 0; i < d.moneyList.size(); ++i) row(6 + 2 * i, d.moneyList[i].cost, d.moneyList[i].shopId);
    row(12, d.des);
    return d.codeId;
});

}  // namespace

const Table<ExpandPrizeTemplateData>& expandPrizeData() { return prizes; }
