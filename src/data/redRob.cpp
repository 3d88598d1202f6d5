/*
 * Loads the stages of the day and the prizes by place into two tables.
 */
#include "data/redRob.h"

namespace {

Table<RedRobRoundTemplateData> rounds;
const TableFile roundFile("app_robscore.csv", rounds, [](const Row& row, auto& d) {
    row(0, d.id, d.score, d.num);
    // Gold is in column 5; columns 3 and 4 are not read.
    row(5, d.gold);
    return d.id;
});

Table<RedRobTemplateData> places;
const TableFile placeFile("app_lotteryList.csv", places, [](const Row& row, auto& d) {
    row(0, d.id);
    // Only a pair is read, so the count of the prize keeps its default.
    d.item = row.pair(2);
    return d.id;
});

}  // namespace

const Table<RedRobRoundTemplateData>& redRobRoundData() { return rounds; }
const Table<RedRobTemplateData>& redRobData() { return places; }
