/*
 * Loads the snowman's stages, with their rewards and needed items, and the rewards by rank; both
 * tables are keyed by id.
 */
#include "data/snowMan.h"

namespace {

Table<SnowManTemplateData> stages;
const TableFile stageFile("app_snowManReward.csv", stages, [](const Row& row, SnowManTemplateData& d) {
    row(0, d.id, d.state, d.oriId);
    d.rewards = row.run(3, 6);
    // Four pairs of item and count. A blank item column drops its pair, whatever the count says.
    for (const size_t column : {9, 11, 13, 15})
        if (!row.blank(column)) d.needItems.push_back({row.i(column), row.i(column + 1)});
    return d.id;
});

Table<SnowManRankTempleteData> ranks;
const TableFile rankFile("app_snowManRank.csv", ranks, [](const Row& row, SnowManRankTempleteData& d) {
    row(0, d.id);
    // Two triples fill columns 1 to 6, so the ranks start at 7.
    d.rewards = row.run(1, 4);
    row(7, d.minRank, d.maxRank);
    return d.id;
});

}  // namespace

const Table<SnowManTemplateData>& snowManData() { return stages; }
const Table<SnowManRankTempleteData>& snowManRankData() { return ranks; }
