/*
 * Loads the goods and the prizes for points, each keyed by the id in the first column.
 */
#include "data/crowdfunding.h"

namespace {

Table<CrowdfundTemplateData> goods;
const TableFile goodFile("app_crowdfunding.csv", goods, [](const Row& row, auto& d) {
    // The prize part fills columns 1 to 3, so payType is column 4 and probability3 column 9, right
    // before the shopId at 10.
    row(0, d.crowedId, d, d.payType, d.random, d.stage1, d.probability1, d.probability2, d.probability3);
    row(10, d.shopId, d.price1, d.price2);
    return d.crowedId;
});

Table<CrowdfundingScoreTemplateData> prizes;
const TableFile prizeFile("app_crowdfundingScore.csv", prizes, [](const Row& row, auto& d) {
    row(0, d.scoreId, d, d.needscore, d.payType);
    return d.scoreId;
});

}  // namespace

const Table<CrowdfundTemplateData>& crowdfundingData() { return goods; }
const Table<CrowdfundingScoreTemplateData>& crowdfundingScoreData() { return prizes; }
