/*
 * Loads the recharge gifts, keyed by id; the prize part takes three columns, which puts totalNum
 * at column 5.
 */
#include "data/continueRecharge.h"

namespace {

Table<ContinueRechargeTemplateData> rewards;
const TableFile rewardFile("app_moreRecharge.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.id, d.needNum, d, d.totalNum);
    return d.id;
});

}  // namespace

const Table<ContinueRechargeTemplateData>& continueRechargeData() { return rewards; }
