/*
 * Loads app_chicken.csv into a sparse list, reading the first column as text for the id and again
 * as a number for the index.
 */
#include "data/cockFight.h"

namespace {

SparseList<CockFightTemplateData> places;
const TableFile placeFile("app_chicken.csv", places, [](const Row& row, auto& d) {
    row(0, d.id, d.reward, d.room, d.rank);
    return row.i(0);
});

}  // namespace

const SparseList<CockFightTemplateData>& cockFightData() { return places; }
