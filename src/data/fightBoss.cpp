/*
 * Loads the buffs, damage rewards and cell-opening steps of the boss fight. The three tables are
 * independent, and in each a row is filed under its column 0.
 */
#include "data/fightBoss.h"

namespace {

Table<FightBossBuffTemplateData> buffs;
const TableFile buffFile("app_lvbuItem.csv", buffs, [](const Row& row, auto& d) {
    row(0, d.buffId, d.name, d.imgKey, d.grade, d.des, d.effectType, d.effectValue);
    return d.buffId;
});

Table<LvbuRewardTemplateData> rewards;
const TableFile rewardFile("app_lvbuReward.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.id, d.damage, d.item);
    return d.id;
});

Table<LvbuOpenGridTemplateData> steps;
const TableFile stepFile("app_lvbuCost.csv", steps, [](const Row& row, auto& d) {
    // The inherited Prize, which is the cost, comes from columns 2 to 4.
    row(0, d.id, d.openGridNum, d);
    return d.id;
});

}  // namespace

const Table<FightBossBuffTemplateData>& fightBossBuffData() { return buffs; }
const Table<LvbuRewardTemplateData>& lvbuRewardData() { return rewards; }
const Table<LvbuOpenGridTemplateData>& lvbuOpenGridData() { return steps; }
