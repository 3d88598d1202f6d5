/*
 * Loads all tables of the lord: grades, normal and special skills, appearances, element levels and
 * opening conditions. The two skill files have the same first 18 columns, which readSkill reads
 * for both, and differ after that. Grades are keyed by text and the other tables by number.
 */
#include "data/role.h"

namespace {

Table<RoleTemplateData> grades;
Table<RoleBuildTemplatData> normalSkills, specialSkills;
Table<RoleXingXiangTemplateData> appearances;
Table<RolePveTemplateData> elementLevels;
Table<std::string> openConditions;

// Reads columns 0 to 17 and returns the key. The arguments must stay in the order of the file,
// since a column is matched to a field only by its position.
int readSkill(const Row& row, RoleBuildTemplatData& d) {
    row(0, d.id, d.name, d.type, d.des, d.bodyKey, d.bulletKey, d.bulletEffectKey, d.groundEffectKey, d.attackType,
        d.attack, d.harmRange, d.buffId, d.attackRange, d.bulletSpeed, d.attackCD, d.attackWord, d.wordRate,
        d.attackNum);
    return d.id;
}

const TableFile gradeFile("app_role.csv", grades, [](const Row& row, RoleTemplateData& d) {
    row(0, d.codeId, d.des, d.pic, d.attack, d.moveSpeed, d.attSpeed, d.range, d.hp, d.attackGrow, d.moveSpeedGrow,
        d.attSpeedGrow, d.rangeGrow, d.hpGrow, d.beLocked, d.unlockLevel, d.nextGrade, d.honorCost, d.trumpetCanal,
        d.critProb, d.critEffect, d.hitChance, d.dodgeChance, d.skillChance);
    // Six columns may name a hero. Blank ones are skipped, so with only columns 23 and 25 filled
    // the list has two entries, and an index in it does not tell the column.
    for (size_t column = 23; column <= 28; ++column)
        if (!row.blank(column)) d.materialList.push_back(row.i(column));
    row(29, d.skillUnlock, d.avatarUnlock, d.traitName);
    // The key is the text of the first column, although codeId holds the same column as a number.
    return row.text(0);
});
const TableFile normalSkillFile("app_towerRoleN.csv", normalSkills, [](const Row& row, RoleBuildTemplatData& d) {
    row(18, d.type1Lv, d.type2Lv, d.type3Lv, d.type4Lv, d.type5Lv);
    // Column 23 is passed over.
    d.formerSkill = row.i(24);
    return readSkill(row, d);
});
const TableFile specialSkillFile("app_towerRoleS.csv", specialSkills, [](const Row& row, RoleBuildTemplatData& d) {
    // The trigger rate takes column 18 here, which moves the five type levels one column on from
    // their place in the normal file, to 19 to 23.
    row(18, d.triggerRate, d.type1Lv, d.type2Lv, d.type3Lv, d.type4Lv, d.type5Lv);
    row(25, d.formerSkill, d.transformLevel);
    return readSkill(row, d);
});
const TableFile appearanceFile("app_xingxiang.csv", appearances, [](const Row& row, RoleXingXiangTemplateData& d) {
    row(0, d.codeId, d.name, d.des, d.pic, d.buff, d.buffDes, d.openCondition);
    // Only 1 counts as true; a different number gives false.
    d.isWalker = row.i(9) == 1;
    row(10, d.index, d.openType);
    return d.codeId;
});
const TableFile elementFile("app_pveBuffLv.csv", elementLevels, [](const Row& row, RolePveTemplateData& d) {
    row(0, d.lvId, d.exp, d.att1Add, d.att2Add, d.att3Add, d.att4Add, d.att5Add, d.att6Add);
    return d.lvId;
});
const TableFile openConditionFile("app_wuxingLocked.csv", openConditions, [](const Row& row, std::string& condition) {
    // The row is kept as a bare string, so its code lives only in the key.
    condition = row.text(1);
    return row.i(0);
});

}  // namespace

const Table<RoleTemplateData>& roleData() { return grades; }
const Table<RoleBuildTemplatData>& roleBuildNData() { return normalSkills; }
const Table<RoleBuildTemplatData>& roleBuildSData() { return specialSkills; }
const Table<RoleXingXiangTemplateData>& xingXiangData() { return appearances; }
const Table<RolePveTemplateData>& pveBuffData() { return elementLevels; }
const Table<std::string>& materIsopenData() { return openConditions; }
