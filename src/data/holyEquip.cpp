/*
 * Loads the sets for casting, keyed by equipCode, and the training steps, keyed by the text in
 * code.
 */
#include "data/holyEquip.h"

namespace {

Table<EquipHolyListTemplateData> castings;
const TableFile castingFile("app_hallowcasting.csv", castings, [](const Row& row, auto& d) {
    // The array takes five columns, 2 to 6, which leaves column 7 for vipLv.
    row(0, d.equipCode, d.heroCode, d.equipList, d.vipLv);
    return d.equipCode;
});

Table<EquipHolyUpRankTemplateData> steps;
const TableFile stepFile("app_hallowtrain.csv", steps, [](const Row& row, auto& d) {
    row(0, d.code, d.equipCode, d.hallowGrade, d.hallowLevel, d.isCanUpRank);
    d.materialDataList = row.run(5, 11);
    row(14, d.equipUpRankCode, d.isCanSub, d.subCostItemId, d.equipSubCode, d.subCostNum);
    // Each costItem takes three columns, 23 to 25 and 26 to 28, so the next read starts at 29.
    row(19, d.upAttEffect, d.upSpeedEffect, d.upHpEffect, d.costType, d.costItem2, d.costItem3);
    row(29, d.addAttack, d.addSpeed, d.addHp);
    return d.code;
});

}  // namespace

const Table<EquipHolyListTemplateData>& equipHolyListData() { return castings; }
const Table<EquipHolyUpRankTemplateData>& equipHolyUpRankData() { return steps; }
