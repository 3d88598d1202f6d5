/*
 * Reads the skills used in fights between players into a table by id.
 */
#include "data/pvpSkill.h"

namespace {

Table<SkillPvpTemplateData> skills;
const TableFile skillFile("app_skillPVP.csv", skills, [](const Row& row, SkillPvpTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey);
    // Columns 4, 5 and 7 are not read.
    row(6, d.effectType);
    row(8, d.useTargetType, d.mcKey);
    return d.id;
});

}  // namespace

const Table<SkillPvpTemplateData>& skillPvpData() { return skills; }
