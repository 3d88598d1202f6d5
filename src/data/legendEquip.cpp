/*
 * Loads the tables behind legend equipment: the pieces with their grades, levels, stars and
 * resonances, and the data for inscribing, refining and forging. Each TableFile ties a CSV file to
 * a container and to a reader that copies the columns of one row into one record. A reader for a
 * Table returns the key of its row, while the one vector, autoChoices, gets no key. Each container
 * stands above its TableFile because objects in one source file are constructed from top to
 * bottom. The accessors lend const references, so callers share the data and cannot alter it
 * through them.
 */
#include "data/legendEquip.h"

namespace {

Table<LegendEquipTemplateData> pieces;
const TableFile pieceFile("app_legendEquip.csv", pieces, [](const Row& row, auto& d) {
    row(0, d.codeId, d.imgKey, d.name, d.heroCode);
    // Six numbers from column 4 end at column 9; columns 10 and 11 are passed over.
    row(4, d.baseAttack, d.baseSpeed, d.baseHp, d.addAttack, d.addSpeed, d.addHp);
    // Passing d itself fills its Prize base, from the column after revertType.
    row(12, d.revertType, d);
    return d.codeId;
});

Table<LegendGradeTemplateData> grades;
const TableFile gradeFile("app_legendGrade.csv", grades, [](const Row& row, auto& d) {
    row(0, d.gradeCode, d.gradeName, d.attributePer, d.baseElement, d.addElement, d.repressPer);
    return d.gradeCode;
});

Table<LegendEquipSuitInfoTemplateData> suits;
const TableFile suitFile("app_equipSuitInfo.csv", suits, [](const Row& row, auto& d) {
    // equipList spans five columns, 3 to 7, so forgingId comes from column 8.
    row(0, d.id, d.heroCode, d.showName, d.equipList, d.forgingId);
    return d.id;
});

Table<LegendStrengthTemplateData> levels;
const TableFile levelFile("app_legendStrength.csv", levels, [](const Row& row, auto& d) {
    row(0, d.id, d.needExp, d.reverType, d.reverId, d.reverNum);
    // Goes on where the five fields above end, with two costs of type, id and number each.
    row(5, d.transferType1, d.transferId1, d.transferNum1, d.transferType2, d.transferId2, d.transferNum2);
    return d.id;
});

Table<LegendDeedTemplateData> resonances;
const TableFile resonanceFile("app_legendDeed.csv", resonances, [](const Row& row, auto& d) {
    // The five calls cover the row without a gap, so a column added in the middle shifts every
    // start after it.
    row(0, d.lvCode, d.needMin, d.needMax, d.stItemType, d.stItemId, d.stItemNum, d.minExp, d.maxExp);
    row(8, d.engraveType, d.engraveId, d.engraveNum, d.minEngrave, d.maxEngrave);
    // Three numbers and the five of mw1List take 8 columns, 13 to 20, so the second way starts at
    // 21.
    row(13, d.inscriptionType1, d.inscriptionId1, d.inscriptionNum1, d.mw1List);
    // The same layout again: 21 + 3 + 5 = 29, the start of the star fields.
    row(21, d.inscriptionType2, d.inscriptionId2, d.inscriptionNum2, d.mw2List);
    row(29, d.starType, d.starId, d.starNum, d.starAdd);
    return d.lvCode;
});

Table<LegendEquipStarTemplateData> stars;
const TableFile starFile("app_legendEquipStar.csv", stars, [](const Row& row, auto& d) {
    row(0, d.starLv, d.needLv, d.unlockInscription, d.successRate, d.costPer, d.engraveValue, d.info);
    return d.starLv;
});

Table<LegendLockCostTemplateData> locks;
const TableFile lockFile("app_engraveLockCost.csv", locks, [](const Row& row, auto& d) {
    // The number of locks is itself the key, so a price is found by the count.
    row(0, d.lockNum, d.costPer);
    return d.lockNum;
});

Table<LegendInscriptionInfoTemplateData> inscriptions;
const TableFile inscriptionFile("app_inscriptionInfo.csv", inscriptions, [](const Row& row, auto& d) {
    row(0, d.codeId, d.name, d.display, d.grade, d.skillType, d.skillValue, d.param, d.imgKey, d.display2, d.showParam);
    return d.codeId;
});

Table<LegendInscriptionCostTemplateData> slots;
const TableFile slotFile("app_inscriptionCost.csv", slots, [](const Row& row, auto& d) {
    row(0, d.id, d.costType);
    return d.id;
});

Table<LegendRepressTemplateData> elements;
const TableFile elementFile("app_legendRepress.csv", elements, [](const Row& row, auto& d) {
    row(0, d.typeCode, d.targetType, d.superiorType);
    return d.typeCode;
});

Table<LegendforgeMaterialTemplateData> materials;
const TableFile materialFile("app_forgeMaterial.csv", materials, [](const Row& row, auto& d) {
    row(0, d.code, d.numList);
    return d.code;
});

Table<LegendRefineTemplateData> refinings;
const TableFile refiningFile("app_normalEquipRefine.csv", refinings, [](const Row& row, auto& d) {
    // The Prize base sits between equipCode and grade: the order here follows the columns, not the
    // struct.
    row(0, d.equipCode, d, d.grade, d.heroCode, d.suitGroup);
    return d.equipCode;
});

Table<LegendInfoSuitTemplateData> suitGroups;
const TableFile suitGroupFile("app_equipInfoSuit.csv", suitGroups, [](const Row& row, auto& d) {
    // Six places here, columns 2 to 7, one more than in a suit to forge.
    row(0, d.indexId, d.name, d.equipList);
    return d.indexId;
});

std::vector<LegendInscriptAutoTemplateData> autoChoices;
// The reader returns nothing because a vector takes no key; finding an indexId means searching.
const TableFile autoChoiceFile("app_inscriptionAuto.csv", autoChoices,
                               [](const Row& row, auto& d) { row(0, d.indexId, d.name, d.posType, d.skillType); });

}  // namespace

const Table<LegendEquipTemplateData>& legendEquipData() { return pieces; }
const Table<LegendGradeTemplateData>& legendGradeData() { return grades; }
const Table<LegendEquipSuitInfoTemplateData>& legendEquipSuitInfoData() { return suits; }
const Table<LegendStrengthTemplateData>& legendStrengthData() { return levels; }
const Table<LegendDeedTemplateData>& legendDeedData() { return resonances; }
const Table<LegendEquipStarTemplateData>& legendEquipStarData() { return stars; }
const Table<LegendLockCostTemplateData>& legendLockCostData() { return locks; }
const Table<LegendInscriptionInfoTemplateData>& legendInscriptionInfoData() { return inscriptions; }
const Table<LegendInscriptionCostTemplateData>& legendInscriptionCostData() { return slots; }
const Table<LegendRepressTemplateData>& legendRepressData() { return elements; }
const Table<LegendforgeMaterialTemplateData>& legendforgeMaterialData() { return materials; }
const Table<LegendRefineTemplateData>& legendRefineData() { return refinings; }
const Table<LegendInfoSuitTemplateData>& legendInfoSuitData() { return suitGroups; }
const std::vector<LegendInscriptAutoTemplateData>& legendInscriptAutoData() { return autoChoices; }
