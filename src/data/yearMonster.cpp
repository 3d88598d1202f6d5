/*
 * Reads the tables of the year monster hunt, from stages and ranking prizes to the shop, tasks and
 * buffs, and hands them out read-only. Each reader turns one row into one record and returns the
 * id or index it has read. Each Table is defined before the TableFile that refers to it, so it is
 * built first.
 */
#include "data/yearMonster.h"

namespace {

Table<YearMonsterTemplateData> stages;
const TableFile stageFile("app_nianstage.csv", stages, [](const Row& row, auto& d) {
    row(0, d.index, d.bossCode, d, d.time);
    // The position is given outright, so it does not depend on how many cells the prize takes.
    row(12, d.monsterLv);
    return d.index;
});

Table<YearMonsterRankingTemplateData> bands;
const TableFile bandFile("app_nianranking.csv", bands, [](const Row& row, auto& d) {
    row(0, d.index, d.first, d.end, d);
    return d.index;
});

Table<YearMonsterScoreTemplateData> scores;
const TableFile scoreFile("app_nian.csv", scores, [](const Row& row, auto& d) {
    row(0, d.index, d.name, d.icon, d.score);
    return d.index;
});

Table<ActYearMonsterHeroTempalteData> heroes;
const TableFile heroFile("app_nianhero.csv", heroes, [](const Row& row, auto& d) {
    // Nine fields fill cells 0 to 8, and the next call goes on at 9. A field added here moves that
    // number too.
    row(0, d.id, d.name, d.type, d.grade, d.des, d.imgKey, d.attack, d.speed, d.hp);
    row(9, d.critProb, d.critEffect, d.hitChance, d.dodgeChance, d.skillChance, d.pvpSkillId);
    return d.id;
});

Table<BossTemplateData> bosses;
const TableFile bossFile("app_nianboss.csv", bosses, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.level, d.type, d.grade, d.des, d.imgKey, d.attack, d.speed, d.square, d.hp, d.pvpImg);
    // Goes on behind the twelve fields above, which took cells 0 to 11.
    row(12, d.pvpSkillId, d.pvp2SkillId);
    return d.id;
});

Table<YearMonsterShopTemplateData> goods;
const TableFile goodFile("app_nianshop.csv", goods, [](const Row& row, auto& d) {
    row(0, d.index, d.goldtype, d.shopId, d.stage1, d.stage2, d.des);
    return d.index;
});

Table<YearMonsterTaskTemplateData> tasks;
const TableFile taskFile("app_nianact.csv", tasks, [](const Row& row, auto& d) {
    // The prize comes last here; need and num are read as text, unlike those of the buffs below.
    row(0, d.index, d.need, d.num, d);
    return d.index;
});

Table<YearMonsterBuffTemplateData> buffs;
const TableFile buffFile("app_nianbuff.csv", buffs, [](const Row& row, auto& d) {
    row(0, d.index, d.need, d.num, d.buff, d.buffNum, d.des);
    return d.index;
});

}  // namespace

const Table<YearMonsterTemplateData>& yearMonsterData() { return stages; }
const Table<YearMonsterRankingTemplateData>& yearMonsterRankingData() { return bands; }
const Table<YearMonsterScoreTemplateData>& yearMonsterScoreData() { return scores; }
const Table<ActYearMonsterHeroTempalteData>& yearMonsterHeroData() { return heroes; }
const Table<BossTemplateData>& yearMonsterBossData() { return bosses; }
const Table<YearMonsterShopTemplateData>& yearMonsterShopData() { return goods; }
const Table<YearMonsterTaskTemplateData>& yearMonsterTaskData() { return tasks; }
const Table<YearMonsterBuffTemplateData>& yearMonsterBuffData() { return buffs; }
