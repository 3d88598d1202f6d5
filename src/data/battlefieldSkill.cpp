/*
 * Loads the levels of the battlefield skills into a table keyed by code.
 */
#include "data/battlefieldSkill.h"

namespace {

Table<BattlefieldSkillTemplateData> skills;
const TableFile skillFile("app_battlefieldSkill.csv", skills, [](const Row& row, auto& d) {
    // The columns hold cooldown before cost, the reverse of the struct.
    row(0, d.code, d.level, d.name, d.desc, d.img, d.type, d.damage, d.range, d.buff, d.needItem, d.cooldown, d.cost);
    return d.code;
});

}  // namespace

const Table<BattlefieldSkillTemplateData>& battleFieldSkillData() { return skills; }
