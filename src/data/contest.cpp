/*
 * Splits one award file into two tables by award type, streaks apart from the rest, so an id must
 * be looked up in the table of its type.
 */
#include "data/contest.h"

namespace {

constexpr int STREAK = 4;

Table<ContestTemplateData> awards, streakAwards;
const auto readAward = [](const Row& row) {
    ContestTemplateData d;
    row(0, d.awardID, d.awardType, d.winNum, d.rewardList);
    (d.awardType == STREAK ? streakAwards : awards).put(d.awardID, d);
};
// Both tables are filled from this file, so both have to be emptied for a new load.
const TableFile awardFile("app_contestAward.csv", readAward, [] {
    awards.clear();
    streakAwards.clear();
});

}  // namespace

const Table<ContestTemplateData>& contestAwardData() { return awards; }
const Table<ContestTemplateData>& contestTenAwardData() { return streakAwards; }
