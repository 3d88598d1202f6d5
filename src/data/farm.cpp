/*
 * Loads the seeds as a list in file order and the plots filed by number.
 */
#include "data/farm.h"

namespace {

std::vector<SeedTemplateData> seeds;
const TableFile seedFile("app_farmPlant.csv", seeds, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.seedID, d.seedType, d.seedGrow, d.productType, d.productId, d.growRate, d.shopID,
        d.matureImg);
});

SparseList<LandTemplateData> plots;
const TableFile plotFile("app_farmLand.csv", plots, [](const Row& row, auto& d) {
    row(0, d.index, d.cost, d.vip, d.seedList);
    // d.index is text, so column 0 is read again as a number for the key.
    return row.i(0);
});

}  // namespace

const std::vector<SeedTemplateData>& seedData() { return seeds; }
const SparseList<LandTemplateData>& landData() { return plots; }
