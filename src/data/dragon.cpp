/*
 * Loads the dragon levels in file order and works out what a level adds over the one before it.
 */
#include "data/dragon.h"

namespace {

std::vector<DragonTemplateData> levels;
const TableFile levelFile("app_dragonPoint.csv", levels, [](const Row& row, DragonTemplateData& d) {
    row(0, d.id, d.exploit, d.attack, d.speed, d.range, d.hp);
    constexpr size_t second = 8;  // line of the second level
    // Row 8 compares with levels[0] and row 9 with levels[1]; a row before those keeps zeros in
    // oriItem, so its full totals count as added.
    if (row.index < second || row.index - second >= levels.size()) return;
    const auto& before = levels[row.index - second];
    d.oriItem = {before.attack, before.speed, before.range, before.hp};
});

}  // namespace

std::vector<DragonTemplateData::Added> DragonTemplateData::addedData() const {
    std::vector<Added> added;
    int type = 0;
    for (const int value : {attack, speed, range, hp}) {
        // type indexes oriItem from 0 and is 1-based once incremented: attack 30 after 20 gives
        // {1, 10}.
        const int more = value - oriItem[type++];
        if (more > 0) added.push_back({type, more});
    }
    return added;
}

const std::vector<DragonTemplateData>& dragonData() { return levels; }
