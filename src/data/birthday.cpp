/*
 * Loads the birthday thanks keyed by vipLv and the anniversary rows keyed by their text index.
 */
#include "data/birthday.h"

namespace {

Table<ThankBirthdayRewardTemplateData> rewards;
const TableFile rewardFile("app_thankBirthday.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.vipLv, d);
    return d.vipLv;
});

Table<Pellundra8yearTemplateData> years;
const TableFile yearFile("app_Pellundra8year.csv", years, [](const Row& row, auto& d) {
    // The cells of the Prize base lie between itemPlace and words, so d is passed at that spot.
    row(0, d.index, d.tabs, d.birthday, d.level, d.viplevel, d.itemPlace, d, d.words);
    return d.index;
});

}  // namespace

const Table<ThankBirthdayRewardTemplateData>& thankBirthdayRewardData() { return rewards; }
const Table<Pellundra8yearTemplateData>& pellundra8yearData() { return years; }
