/*
 * Reads the mine levels into a list and splits each id into type and level.
 */
#include "data/ore.h"

#include "base/number.h"

namespace {

std::vector<OreTempData> levels;
const TableFile levelFile("app_oreLv.csv", levels, [](const Row& row, OreTempData& d) {
    row(0, d.id);
    // An id of 312 gives type 3 and level 12, so a type must fit in one digit.
    const auto digits = std::to_string(d.id);
    d.type = toInt(digits.substr(0, 1));
    d.lv = toInt(digits.substr(1));
    row(2, d.cost, d.totalTime);
    row(6, d.total);
});

}  // namespace

const std::vector<OreTempData>& oreData() { return levels; }
