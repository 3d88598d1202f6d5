/*
 * Fills two tables, the demands for soldiers by id and the rewards by wave, once their CSV files
 * are parsed.
 */
#include "data/soldierReward.h"

namespace {

Table<RewardSoldierTemplateData> demands;
const TableFile demandFile("app_rewardSoldierRequire.csv", demands, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.type, d.grade, d.number, d.heroID, d.heroName);
    return d.id;
});

Table<GiftRewardSoldierTemplateData> rewards;
const TableFile rewardFile("app_rewardSoldierWave.csv", rewards, [](const Row& row, auto& d) {
    // The record is itself a Prize, so passing d fills that inherited part from the cells after
    // boss.
    row(0, d.waveId, d.boss, d);
    return d.waveId;
});

}  // namespace

const Table<RewardSoldierTemplateData>& rewardSoldierData() { return demands; }
const Table<GiftRewardSoldierTemplateData>& giftRewardSoldierData() { return rewards; }
