/*
 * Loads four tables of costs and prizes, each keyed by its first column. The cooldown table is
 * keyed by whole minutes, and priceOfWait turns seconds into such a key, so a caller need not
 * round.
 */
#include "data/cost.h"

namespace {

Table<CostTemplateData> costs;
const TableFile costFile("app_cost.csv", costs, [](const Row& row, CostTemplateData& d) {
    row(0, d.id, d.type, d.itemId, d.value);
    return d.id;
});

Table<CDTemplateData> cooldowns;
const TableFile cooldownFile("app_reduceCD.csv", cooldowns, [](const Row& row, CDTemplateData& d) {
    row(0, d.minute, d.taxCostNum, d.equipUpLvCostNum, d.trainQuickCostNum);
    return d.minute;
});

Table<PayTokenTemplateData> tokenPrizes;
const TableFile tokenPrizeFile("app_payToken.csv", tokenPrizes, [](const Row& row, PayTokenTemplateData& d) {
    row(0, d.timeId);
    // Places 0, 1 and 2 start at columns 1, 4 and 7. Each run covers one place and gives one prize
    // or none, so a gap does not shift the later places.
    for (int place = 0; place < 3; ++place)
        for (const Prize& item : row.run(1 + 3 * place, 1 + 3 * place)) d.items.put(place, item);
    return d.timeId;
});

Table<int> renames;
const TableFile renameFile("app_changeName.csv", renames, [](const Row& row, int& gold) {
    row(1, gold);
    return row.i(0);
});

}  // namespace

const Table<CostTemplateData>& costData() { return costs; }
const Table<CDTemplateData>& cdData() { return cooldowns; }
// Started minutes count as whole ones: 60 seconds ask for row 1, 61 for row 2, and 0 for row 0.
const CDTemplateData* priceOfWait(int seconds) { return cdData().find((seconds + 59) / 60); }
const Table<PayTokenTemplateData>& payTokenData() { return tokenPrizes; }
const Table<int>& renameGoldData() { return renames; }
