/*
 * Loads three CSV files, two into tables keyed by id and one into a plain list, whose reader
 * returns no key.
 */
#include "data/treasure.h"

namespace {

Table<TreasureTemplateData> treasures;
const TableFile treasureFile("app_cimelia.csv", treasures, [](const Row& row, auto& d) {
    // Passing d itself fills its Prize base, between costItemNum and investLimit.
    row(0, d.id, d.costItemType, d.costItemId, d.costItemNum, d, d.investLimit, d.capacity, d.desc);
    return d.id;
});

std::vector<TreasureShowTemplateData> shownPrizes;
const TableFile shownPrizeFile("app_treasureShow.csv", shownPrizes, [](const Row& row, auto& d) { row(0, d.id, d); });

Table<SearchTreasureTemplateData> finds;
const TableFile findFile("app_searchTreasure.csv", finds, [](const Row& row, auto& d) {
    row(0, d.id, d.weekid, d.reward);
    row(7, d.text);
    return d.id;
});

}  // namespace

const Table<TreasureTemplateData>& treasureData() { return treasures; }
const std::vector<TreasureShowTemplateData>& treasureShowList() { return shownPrizes; }
// The namespace keeps this apart from the treasureData above, as functions cannot differ by return
// type alone.
const Table<SearchTreasureTemplateData>& GameTemplateData2::treasureData() { return finds; }
