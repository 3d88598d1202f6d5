/*
 * Loads the lanterns and the goals into two tables keyed by id.
 */
#include "data/lantern.h"

namespace {

Table<LanternTemplateData> lanterns;
const TableFile lanternFile("app_yuanxiao.csv", lanterns, [](const Row& row, auto& d) {
    // cost stays text here, so a caller that calculates with it has to convert it.
    row(0, d.id, d.img, d.cost, d.reward);
    return d.id;
});

Table<LanternReachTemplateData> goals;
const TableFile goalFile("app_yuanxiaoAchieve.csv", goals, [](const Row& row, auto& d) {
    row(0, d.id, d.count, d.reward);
    return d.id;
});

}  // namespace

const Table<LanternTemplateData>& lanternData() { return lanterns; }
const Table<LanternReachTemplateData>& lanternReachData() { return goals; }
