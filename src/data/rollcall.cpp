/*
 * Loads the hero calls' three game-data files and hands each out by const reference. The heroes
 * stay a plain list without a key; costs and rewards are looked up by the number their reader
 * returns.
 */
#include "data/rollcall.h"

namespace {

std::vector<RollcallHeroTempData> heroes;
const TableFile heroFile("app_rollcallHero.csv", heroes, [](const Row& row, auto& d) {
    row(0, d.heroCode, d.heroName, d.heroDes, d.heroPic, d.proportion);
});

Table<RollcallConsumeTempData> costs;
const TableFile costFile("app_rollcallConsume.csv", costs, [](const Row& row, auto& d) {
    // Passing d whole would take the columns as type, id, count and mix up the three.
    row(0, d.lockNum, d.itemNum, d.itemType, d.itemId);  // here the count comes first
    return d.lockNum;
});

Table<RollcallRewardTemplateData> rewards;
const TableFile rewardFile("app_rollcallReward.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.rewardID, d.rewardType, d.rewardCondition, d.rewardArr, d.desc);
    return d.rewardID;
});

}  // namespace

const std::vector<RollcallHeroTempData>& rollcallHero() { return heroes; }
const Table<RollcallConsumeTempData>& rollcallConsume() { return costs; }
const Table<RollcallRewardTemplateData>& rollcallReward() { return rewards; }
