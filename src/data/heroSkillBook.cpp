/*
 * Loads skill books and the prices of forgetting and unlocking skills, each table keyed by column
 * 0.
 */
#include "data/heroSkillBook.h"

namespace {

Table<HeroSkillTemplateData> books;
const TableFile bookFile("app_warfaceSkillBook.csv", books, [](const Row& row, auto& d) {
    row(0, d.code, d.name, d.des, d.imgKey, d.level, d.nextLevel, d.skillID, d.type);
    // The file holds only the picture's name; the folder is put in front once, at loading, so
    // callers must not add it again.
    d.imgKey.insert(0, "heroSkill/");
    d.upgradeCost = row.run(8, 17);
    row(20, d.trait);
    return d.code;
});

Table<HeroSkillForgetTemplateData> forgettings;
const TableFile forgettingFile("app_warfaceSkillForget.csv", forgettings, [](const Row& row, auto& d) {
    row(0, d.id);
    row(3, d.costNum);
    d.itemList = row.run(4, 13);
    return d.id;
});

Table<Prize> unlockings;
const TableFile unlockingFile("app_warfaceSkillUnlock.csv", unlockings, [](const Row& row, auto& d) {
    row(1, d);
    // A plain Prize has no field for the key, so it is only returned, not stored.
    return row.i(0);
});

}  // namespace

const Table<HeroSkillTemplateData>& heroSkillData() { return books; }
const Table<HeroSkillForgetTemplateData>& heroSkillForgetData() { return forgettings; }
const Table<Prize>& heroSkillUnlockData() { return unlockings; }
