/*
 * Loads the platform gifts, keyed by the ID that joins platform and day: 3005 is day 5.
 */
#include "data/dailyReward.h"

namespace {

Table<DailyRewardTemplate> gifts;
const TableFile giftFile("app_platGift.csv", gifts, [](const Row& row, auto& d) {
    row(0, d.ID, d.pf, d);
    return d.ID;
});

}  // namespace

const Table<DailyRewardTemplate>& dailyRewardData() { return gifts; }
