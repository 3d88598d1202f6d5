/*
 * Loads the price of each trait step and the gains of each awakening step, keyed by timesId and
 * codeId.
 */
#include "data/heroGrowth.h"

namespace {

Table<TransferTemplateData> traitSteps;
const TableFile traitStepFile("app_transfer.csv", traitSteps, [](const Row& row, TransferTemplateData& d) {
    row(0, d.timesId, d.needLevel);
    for (const size_t column : {2, 3, 4, 5, 6, 7, 8, 8, 8}) {  // grades 8 and 9 pay what grade 7 does
        // Added even when the column yields no costs, so that index grade - 1 keeps its meaning:
        // grade 7 is index 6, and grade 9 is index 8, again from column 8.
        auto& costs = d.upTraitCost.emplace_back();
        for (const auto& part : row.records(column, ';', '|', 2)) costs.push_back({part[0], part[1]});
    }
    return d.timesId;
});

Table<HeroWakeTemplateData> wakeSteps;
const TableFile wakeStepFile("app_wake.csv", wakeSteps, [](const Row& row, HeroWakeTemplateData& d) {
    row(0, d.codeId, d.nextLv, d.costNum, d.attack, d.blood, d.speed, d.range, d.skillAddition, d.attackRate,
        d.pvpRate);
    row(11, d.pvpMult, d.pvpHurt);
    return d.codeId;
});

}  // namespace

const Table<TransferTemplateData>& transferData() { return traitSteps; }
const Table<HeroWakeTemplateData>& heroWakeData() { return wakeSteps; }
