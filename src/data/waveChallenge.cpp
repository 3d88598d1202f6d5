/*
 * Reads the tables of the team waves, one CSV file for each, and hands them out read-only. Each
 * Table stands above its TableFile because objects in one source file are built in the order of
 * their definition, and the TableFile takes the Table by reference. The reader fills one record
 * from one row and returns its id field. Cells are found by position, counted from 0, so a column
 * moved in a CSV has to be moved here too.
 */
#include "data/waveChallenge.h"

namespace {

Table<WllWaveTemplateData> waves;
const TableFile waveFile("app_wllWave.csv", waves, [](const Row& row, auto& d) {
    // Passing d itself fills the Prize it derives from, out of the cells behind bossModle.
    row(0, d.waveId, d.waveName, d.mapCode, d.fightNum, d.monsterModle, d.bossModle, d);
    return d.waveId;
});

Table<WllEquipTemplateData> equips;
const TableFile equipFile("app_wllEquip.csv", equips, [](const Row& row, auto& d) {
    row(0, d.equipCode, d.name, d.display, d.imgKey, d.grade, d.fightNum);
    return d.equipCode;
});

Table<WllShopTemplateData> goods;
const TableFile goodFile("app_wllShop.csv", goods, [](const Row& row, auto& d) {
    row(0, d.shopId, d.type, d.buyLimit);
    // Cell 3 is passed over; the prize starts at cell 4.
    row(4, d);
    return d.shopId;
});

Table<WllRewardTemplateData> rewards;
const TableFile rewardFile("app_wllList.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.index, d.rankingStart, d.rankingEnd, d);
    return d.index;
});

Table<WllTeamModulusTemplateData> factors;
const TableFile factorFile("app_wllTeamModulus.csv", factors, [](const Row& row, auto& d) {
    row(0, d.id, d.modulus);
    // The cell holds tenths: 12 becomes 1.2. The field is a double, so the fraction survives.
    d.modulus /= 10;
    row(3, d.name);
    return d.id;
});

Table<WllItemTemplateData> items;
const TableFile itemFile("app_wllItem.csv", items, [](const Row& row, auto& d) {
    row(0, d.id, d.fight);
    return d.id;
});

Table<WllMonsterTemplateData> monsters;
const TableFile monsterFile("app_wllMonster.csv", monsters, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.pvpImg, d.monsterType);
    return d.id;
});

Table<WllBossTemplateData> bosses;
const TableFile bossFile("app_wllBoss.csv", bosses, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.pvpImg);
    return d.id;
});

Table<WllBlessingTemplateData> blessings;
const TableFile blessingFile("app_wllBlessing.csv", blessings, [](const Row& row, auto& d) {
    row(0, d.id, d.blessing);
    return d.id;
});

}  // namespace

const Table<WllWaveTemplateData>& wllWaveData() { return waves; }
const Table<WllEquipTemplateData>& wllEquipData() { return equips; }
const Table<WllShopTemplateData>& wllShopData() { return goods; }
const Table<WllRewardTemplateData>& wllRewardData() { return rewards; }
const Table<WllTeamModulusTemplateData>& wllTeamModulusData() { return factors; }
const Table<WllItemTemplateData>& wllItemData() { return items; }
const Table<WllMonsterTemplateData>& wllMonsterData() { return monsters; }
const Table<WllBossTemplateData>& wllBossData() { return bosses; }
const Table<WllBlessingTemplateData>& wllBlessingData() { return blessings; }
