/*
 * Fills the table of skills by skillID; each level is a row of its own, with its own key.
 */
#include "data/spiritEquip.h"

namespace {

Table<SpiequipTemplateData> skills;
const TableFile skillFile("app_spiequip.csv", skills, [](const Row& row, auto& d) {
    row(0, d.skillID, d.heroCode, d.level, d.effectID, d.needItem, d.icon);
    return d.skillID;
});

}  // namespace

const Table<SpiequipTemplateData>& spiequipData() { return skills; }
