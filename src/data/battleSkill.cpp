/*
 * Loads monster skills and hero super skills from csv files into two tables, both keyed by the id
 * in column 0.
 */
#include "data/battleSkill.h"

namespace {

Table<MonsterSkillTemplateData> monsterSkills;
int readMonsterSkill(const Row& row, MonsterSkillTemplateData& d) {
    // Each call starts where the last one stopped: seven cells from 0, five from 7, four from 12,
    // three from 16, then four from 19. A column added in the middle shifts the starts that
    // follow.
    row(0, d.id, d.desc, d.type, d.range, d.hpRate, d.speedRate, d.defendRate);
    row(7, d.delayTime, d.num, d.cdTime, d.monsterCodeId, d.bufferTowerList);
    row(12, d.bufferId, d.harmAddBuffList, d.harmAddMultiple, d.immuneNum);
    row(16, d.immuneBuffList, d.allHarmAddMultiple, d.buffTimeMultipleList);
    row(19, d.buffTimeMultipleNum, d.buffTypeList, d.attackTypeList, d.attackMultiple);
    return d.id;
}
const TableFile monsterSkillFile("app_monsterSkill.csv", monsterSkills, readMonsterSkill);

Table<HeroSuperSkillTemplateData> superSkills;
int readSuperSkill(const Row& row, HeroSuperSkillTemplateData& d) {
    row(0, d.id, d.name, d.des, d.bulletKey, d.bulletEffectKey, d.groundEffectKey);
    row(6, d.attack, d.harmRange, d.buffId, d.attackRange, d.bulletSpeed, d.attackCD);
    return d.id;
}
const TableFile superSkillFile("app_heroSuperSkill.csv", superSkills, readSuperSkill);

}  // namespace

const Table<MonsterSkillTemplateData>& monsterSkillData() { return monsterSkills; }
const Table<HeroSuperSkillTemplateData>& heroSuperSkillData() { return superSkills; }
