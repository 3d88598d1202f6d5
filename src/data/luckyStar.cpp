/*
 * Loads the stars into a table keyed by id and the boxes into a vector.
 */
#include "data/luckyStar.h"

namespace {

Table<LuckyStarData> stars;
const TableFile starFile("app_luckyStar.csv", stars, [](const Row& row, LuckyStarData& d) {
    row(0, d.id, d.state);
    // Columns 2 to 7 are passed over; price follows the inherited Prize.
    row(8, d, d.price);
    return d.id;
});

std::vector<LuckyBoxData> boxes;
const TableFile boxFile("app_fortuneBox.csv", boxes, [](const Row& row, LuckyBoxData& d) {
    row(0, d.id);
    row(2, d);
});

}  // namespace

const Table<LuckyStarData>& luckyStarData() { return stars; }
const std::vector<LuckyBoxData>& luckyBoxData() { return boxes; }
