/*
 * Reads the prizes to show into a list, and the score rewards and eggs into tables keyed by id.
 */
#include "data/newSnowMan.h"

namespace {

std::vector<SnowManItemTemplateData> prizes;
const TableFile prizeFile("app_newSnowManPoker.csv", prizes, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.item);
    // A list has no key, so this reader returns not an id but whether column 6 is other than zero.
    return row.i(6) != 0;
});

Table<SnowManRewardTemplateData> steps;
const TableFile stepFile("app_newSnowManReward.csv", steps, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.score, d.item);
    return d.id;
});

Table<SnowManEggTemplateData> eggs;
const TableFile eggFile("app_newSnowManEgg.csv", eggs, [](const Row& row, auto& d) {
    row(0, d.id, d.item);
    return d.id;
});

}  // namespace

const std::vector<SnowManItemTemplateData>& snowManItemData() { return prizes; }
const Table<SnowManRewardTemplateData>& snowManRewardData() { return steps; }
const Table<SnowManEggTemplateData>& snowManEggData() { return eggs; }
