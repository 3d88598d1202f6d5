/*
 * Loads the tower's floors, defenders, growth and purchases from four CSV files into tables. The
 * purchase file also writes a global, ThousandTowerData.buyVitCount, when it is finished, so that
 * count goes with the table only once the load has ended.
 */
#include "data/thousandTower.h"

#include "globals/bossData.h"

namespace {

Table<ThousandTowerTemplateData> floors;
const TableFile floorFile("app_towerGift.csv", floors, [](const Row& row, ThousandTowerTemplateData& d) {
    row(0, d.level, d.pokerId);
    return d.level;
});

Table<BossTemplateData> defenders;
const TableFile defenderFile("app_towerHerolist.csv", defenders, [](const Row& row, BossTemplateData& d) {
    row(0, d.id, d.name, d.type, d.grade, d.des, d.imgKey, d.attack, d.speed, d.square, d.hp);
    row(10, d.pvpImg, d.pvpSkillId, d.pvpSkillId2);
    return d.id;
});

Table<ThousandTowerGrowthTemplateData> growth;
const TableFile growthFile("app_towerGrowth.csv", growth, [](const Row& row, ThousandTowerGrowthTemplateData& d) {
    row(0, d.index);
    row(3, d.attackRate, d.speedRate);
    row(6, d.hpRate);
    row(12, d.amendLevel);
    // One row serves a band of fifty floors: floor 50 looks up index 1 and floor 51 index 2.
    return d.index;
});

int readPurchase(const Row& row, ThousandTowerBuyVitTemplateData& d) {
    row(0, d.id);
    row(3, d.count);
    return d.id;
}
Table<ThousandTowerBuyVitTemplateData> purchases;
// The count comes from the loader's row total, so adding a purchase to the file raises it with no
// change to the code.
const TableFile purchaseFile("app_towerBuy.csv", purchases, readPurchase,
                             {.finished = [](int rows) { ThousandTowerData.buyVitCount = rows; }});

}  // namespace

const Table<ThousandTowerTemplateData>& thousandTowerData() { return floors; }
const Table<BossTemplateData>& thousandTowerBattleData() { return defenders; }
const Table<ThousandTowerGrowthTemplateData>& thousandTowerGrowthData() { return growth; }
const Table<ThousandTowerBuyVitTemplateData>& thousandTowerBuyVitData() { return purchases; }
