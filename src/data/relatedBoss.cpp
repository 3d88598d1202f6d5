/*
 * Loads related bosses in two tables, one for who a boss is and one for his fighting values. Both
 * use heroCode as key, and a full boss needs a row from each.
 */
#include "data/relatedBoss.h"

namespace {

Table<BossRelatedTemplateData> bosses;
const TableFile bossFile("app_relatedboss.csv", bosses, [](const Row& row, auto& d) {
    row(0, d.heroCode, d.name, d.type, d.grade, d.des, d.imgKey, d.pvpImg, d.pvpSkillId, d.relatedType, d.relatedDes);
    // Goes on from column 10, right after the ten values read above.
    row(10, d.param1, d.param2, d.prop);
    return d.heroCode;
});

Table<BossAbilityTemplateData> abilities;
const TableFile abilityFile("app_relatedbossAbility.csv", abilities, [](const Row& row, auto& d) {
    row(0, d.heroCode, d.level, d.attack, d.speed);
    // Read as a whole number and then assigned, apart from the other values of the row.
    d.hp = row.i(4);
    row(5, d.critProb, d.critEffect, d.hitChance, d.dodgeChance, d.skillChance);
    row(10, d.zhanQi1, d.zhanQi2, d.zhanQi3, d.zhanQi4, d.zhanQi5, d.pokerId);
    return d.heroCode;
});

}  // namespace

const Table<BossRelatedTemplateData>& latedBossData() { return bosses; }
const Table<BossAbilityTemplateData>& bossAbilityData() { return abilities; }
