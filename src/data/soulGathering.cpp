/*
 * Loads what soul gathering yields, its formulas and the results of taking stones apart. The
 * formulas need a reader of their own, because the id of a row decides which of two lists it
 * joins.
 */
#include "data/soulGathering.h"

#include "base/number.h"

namespace {

Table<Prize> yields;
const TableFile yieldFile("app_soulGain.csv", yields, [](const Row& row, Prize& d) {
    row(2, d);
    return row.text(0);
});

std::array<std::vector<RecommendData>, 2> formulas;
const TableFile formulaFile(
    "app_formula.csv",
    [](const Row& row) {
        // Id 203 gives 2 - 1 = 1, the second list. Rows outside both ranges are left out.
        const int kind = toInt(row.n(0) / 100) - 1;  // ids from 100 and from 200
        if (kind != 0 && kind != 1) return;
        auto& d = formulas[kind].emplace_back();
        row(0, d.id, d.label, d.costDatas);
        // The first cell without a positive number ends the list, so items after a gap are not
        // shown.
        for (size_t column = 14; column < 24 && row.n(column) > 0; ++column) d.showItems.push_back(row.text(column));
    },
    [] { formulas = {}; });

Table<StoneExtractData> stones;
const TableFile stoneFile("app_dismantlingSoulstone.csv", stones, [](const Row& row, StoneExtractData& d) {
    row(0, d.id, d.succPercent, d.award);
    return d.id;
});

}  // namespace

const Table<Prize>& soulGainData() { return yields; }
const std::array<std::vector<RecommendData>, 2>& recommendData() { return formulas; }
const Table<StoneExtractData>& stoneExtractData() { return stones; }
