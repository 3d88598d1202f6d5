/*
 * Loads what improving, strengthening and refining equipment cost, in one table for each, keyed by
 * the number in column 0.
 */
#include "data/equipImprove.h"

namespace {

Table<EquipImproveTemplate> improvements;
const TableFile improvementFile("app_impEquipCost.csv", improvements, [](const Row& row, auto& d) {
    row(0, d.codeId, d.materialList);
    return d.codeId;
});

Table<EquipStrongTemplateData> strengthenings;
const TableFile strengtheningFile("app_equipStrengthenNum.csv", strengthenings, [](const Row& row, auto& d) {
    row(0, d.id, d.costItem1, d.costItem2);
    return d.id;
});

Table<RefiningExpTemplateData> refinings;
const TableFile refiningFile("app_refineExp.csv", refinings, [](const Row& row, auto& d) {
    // Passing d itself fills the inherited Prize from columns 1 to 3, so addExp is column 4;
    // columns 5 to 7 are skipped.
    row(0, d.id, d, d.addExp);
    row(8, d.showReturn);
    return d.id;
});

}  // namespace

const Table<EquipImproveTemplate>& equipImproveData() { return improvements; }
const Table<EquipStrongTemplateData>& equipStrong() { return strengthenings; }
const Table<RefiningExpTemplateData>& refiningExpData() { return refinings; }
