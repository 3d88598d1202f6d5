/*
 * Binds six csv files to the containers of the battle royale and the drill, and hands these out
 * through const accessors. Each container stands above the TableFile that names it, since objects
 * in one source file are built in order of definition. Monsters, equipment and costs are keyed by
 * the id their reader returns, while the prize readers return nothing and fill plain lists.
 */
#include "data/battleRoyale.h"

namespace {

// Serves both cost files, which share one layout; columns 3 and 4 are passed over, so cost comes
// from column 5.
int readCost(const Row& row, EatSoldiercostTemplateData& d) {
    row(0, d.id, d.minNum, d.maxNum);
    row(5, d.cost);
    return d.id;
}

std::vector<EatChickenTemplateData> prizes;
const TableFile prizeFile("app_soldierreward.csv", prizes, [](const Row& row, auto& d) {
    // Passing d itself fills its Prize base from the cells between rankingEnd and score.
    row(0, d.id, d.listType, d.rankingStart, d.rankingEnd, d, d.score);
});

Table<EatMonsterTemplateData> monsters;
const TableFile monsterFile("app_groundmonster.csv", monsters, [](const Row& row, auto& d) {
    row(0, d.id, d.minAttack, d.maxAttack, d.hp, d.crit, d.drop, d.name, d.display, d.imageKey);
    return d.id;
});

Table<EatEquipTemplateData> equips;
const TableFile equipFile("app_soldierroundequip.csv", equips, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.minAttack, d.maxAttack, d.hp, d.crit, d.value, d.time, d.AttackPer, d.hpPer);
    row(10, d.imgKey, d.name, d.des, d.tip);
    // A cell of sword becomes equip/sword, so users of imgKey must not add the folder again.
    d.imgKey.insert(0, "equip/");
    return d.id;
});

Table<EatSoldiercostTemplateData> costs;
const TableFile costFile("app_soldiercost.csv", costs, readCost);

Table<EatSoldiercostTemplateData> drillCosts;
const TableFile drillCostFile("app_drillCost.csv", drillCosts, readCost);

std::vector<DrillRewardTemplateData> drillPrizes;
const TableFile drillPrizeFile("app_drillReward.csv", drillPrizes, [](const Row& row, auto& d) {
    row(0, d.id, d.listType, d.part, d.rankingStart, d.rankingEnd, d, d.score);
});

}  // namespace

const std::vector<EatChickenTemplateData>& eatChickenList() { return prizes; }
const Table<EatMonsterTemplateData>& eatMonsterList() { return monsters; }
const Table<EatEquipTemplateData>& eatEatEquipList() { return equips; }
const Table<EatSoldiercostTemplateData>& eatSoldiercostDic() { return costs; }
const Table<EatSoldiercostTemplateData>& drilleatSoldiercostDic() { return drillCosts; }
const std::vector<DrillRewardTemplateData>& drillRewardList() { return drillPrizes; }
