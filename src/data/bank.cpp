/*
 * Loads the investment plans, what they pay back and the daily gold rebates into three tables,
 * each keyed by its first column. The tables are not joined here; a plan and its rebates meet
 * through the rebate's id.
 */
#include "data/bank.h"

namespace {

Table<InvestTempateData> plans;
const TableFile planFile("app_invest.csv", plans, [](const Row& row, InvestTempateData& d) {
    row(0, d.buyId, d.buyNum, d.buyTime, d.buyShop);
    return d.buyId;
});

Table<InvestAwardTempateData> returns;
const TableFile returnFile("app_investAward.csv", returns, [](const Row& row, InvestAwardTempateData& d) {
    row(0, d.backId, d.backDay, d.backGoldNum, d.backGoldDes);
    return d.backId;
});

Table<RebateGoldData> rebates;
const TableFile rebateFile("app_rebateGold.csv", rebates, [](const Row& row, RebateGoldData& d) {
    // The id already combines plan and day: day 3 of plan 2 is found under 2003.
    row(0, d.id, d.goldNum, d.date);
    return d.id;
});

}  // namespace

const Table<InvestTempateData>& investData() { return plans; }
const Table<InvestAwardTempateData>& investAwardData() { return returns; }
const Table<RebateGoldData>& rebateGoldData() { return rebates; }
