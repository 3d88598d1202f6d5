/*
 * Loads the banner altars, keyed by alterType, from columns that follow one another without a gap
 * in the order of the reader's list.
 */
#include "data/bannerAltar.h"

namespace {

Table<VexilAlterTemplateData> altars;
const TableFile altarFile("app_vexAlter.csv", altars, [](const Row& row, auto& d) {
    row(0, d.alterType, d.attack, d.speed, d.hp, d.buildIcon, d.exp, d.costType, d.costId, d.costNum, d.lvType);
    return d.alterType;
});

}  // namespace

const Table<VexilAlterTemplateData>& vexilAlterData() { return altars; }
