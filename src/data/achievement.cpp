/*
 * Fills one table with achievements and one with rewards that need a score, both keyed by the
 * index in column 0.
 */
#include "data/achievement.h"

namespace {

// Defined ahead of its TableFile, because statics of one file are built in that order and the
// TableFile is handed this table.
Table<AchievementTemplateData> achievements;
const TableFile achievementFile("app_Achievement.csv", achievements, [](const Row& row, auto& d) {
    // The bare d fills the Prize base, whose columns stand between num and save.
    row(0, d.index, d.type, d.ask, d.num, d, d.save, d.integral, d.name, d.desc);
    return d.index;
});

Table<AchievementRewardTemplateData> rewards;
const TableFile rewardFile("app_Achievementreward.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.index, d.needScore, d);
    return d.index;
});

}  // namespace

const Table<AchievementTemplateData>& achievementData() { return achievements; }
const Table<AchievementRewardTemplateData>& achievementRewardData() { return rewards; }
