/*
 * Loads the prizes shown for the eggs, kept in file order, and the gold prices filed by egg
 * number.
 */
#include "data/egg.h"

namespace {

std::vector<EggPrizeShowData> eggPrizes;
const TableFile eggPrizeFile("app_eggshow.csv", eggPrizes,
                             [](const Row& row, EggPrizeShowData& d) { row(0, d.id, d); });

Table<int> eggPrices;
const TableFile eggPriceFile("app_goldEgg.csv", eggPrices, [](const Row& row, int& gold) {
    // Column 0 is only the key; the stored value is the bare price from column 2.
    row(2, gold);
    return row.i(0);
});

}  // namespace

const std::vector<EggPrizeShowData>& eggPrizeShowData() { return eggPrizes; }
const Table<int>& eggGold() { return eggPrices; }
