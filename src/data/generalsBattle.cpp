/*
 * Reads five CSVs of the generals' battle into tables, each keyed by the first column of its row.
 * The accessors return references to these same tables, so callers see them filled and cleared
 * along with the package.
 */
#include "data/generalsBattle.h"

namespace {

Table<GeneralMonsterTemplateData> generals;
const TableFile generalFile("app_general.csv", generals, [](const Row& row, auto& d) {
    row(0, d.index, d.ask, d.name, d.itemId, d.monster, d.exp, d.exploit, d.domainKey);
    // Only itemId comes from the file; type and count are set here, so the Prize base reads as one
    // gift box.
    d.itemType = Prize::GIFT_BOX;
    d.itemNum = 1;
    return d.index;
});

Table<GeneralExpTemplateData> levels;
const TableFile levelFile("app_generalexp.csv", levels, [](const Row& row, auto& d) {
    row(0, d.lv, d.exp);
    return d.lv;
});

Table<GeneralSkillTemplateData> skills;
const TableFile skillFile("app_generalskill.csv", skills, [](const Row& row, auto& d) {
    row(0, d.index, d.skillId, d.skilllevel, d.rolelevel, d.icon, d.type, d.num, d.name, d.desc, d.desc1, d.desc2);
    // Continues where the call above ends: that one takes columns 0 to 10, this one 11.
    row(11, d.nextSkillCode);
    return d.index;
});

Table<GeneralHeroTemplateData> helpers;
const TableFile helperFile("app_generalhelp.csv", helpers, [](const Row& row, auto& d) {
    row(0, d.index, d.name, d.pic, d.type, d.num, d.price);
    return d.index;
});

Table<GeneralPrizeTemplateData> prizes;
const TableFile prizeFile("app_generalprice.csv", prizes, [](const Row& row, auto& d) {
    row(0, d.num, d.trough, d.energy, d.inspire);
    return d.num;
});

}  // namespace

const Table<GeneralMonsterTemplateData>& generalMonster() { return generals; }
const Table<GeneralExpTemplateData>& generalExp() { return levels; }
const Table<GeneralSkillTemplateData>& generalSkillData() { return skills; }
const Table<GeneralHeroTemplateData>& generalHeroData() { return helpers; }
const Table<GeneralPrizeTemplateData>& generalPrizeData() { return prizes; }
