/*
 * Loads the arena's rewards, ratings and exchanges and the cross-server war's exchanges, bets and
 * stage prizes. Rewards and ratings hold rows for single and for merged servers side by side, and
 * their readers return no key for a row of the other kind. Since that choice is made while
 * reading, Launch.sNum has to be set beforehand. Exchanges and bets are grouped, so one key leads
 * to a list.
 */
#include "data/arena.h"

#include "base/launch.h"

namespace {

// Rows marked "s" belong to the single servers, rows marked "m" to the merged ones.
bool merged() { return Launch.sNum >= 1000; }

Table<ArenaRewardTempData> rewards;
std::optional<int> readReward(const Row& row, ArenaRewardTempData& d) {
    std::string kind;
    row(0, d.id, kind, d.arenaLv, d.upRank, d.downRank, d.desc);
    d.items = row.run(6, 18);
    row(21, d.silverRate);
    // Merged rows lose the last two digits of their id, so 30100 becomes 301. The division also
    // changes d.id itself, which keeps the record and its key equal.
    if (kind == "m" && merged()) return d.id /= 100;
    if (kind == "s" && (!merged() || d.id > 100000)) return d.id;  // cross-server bands are the same for all
    return {};
}
const TableFile rewardFile("app_arenareward.csv", rewards, readReward);

Table<ArenaRatingTempData> ratings;
std::optional<int> readRating(const Row& row, ArenaRatingTempData& d) {
    // The mark in column 1 is checked before anything is read, so a row of the other kind costs no
    // further work.
    if (row.text(1) != (merged() ? "m" : "s")) return {};
    row(2, d.id, d.name, d.waveUp, d.waveDown, d.showNum);
    return d.id;
}
const TableFile ratingFile("app_arenarating.csv", ratings, readRating);

Table<std::vector<ExchangeTempData>> exchanges;
// Dividing the returned id by 1000 gives the group: 3012 and 3015 both land in the list under 3.
const TableFile exchangeFile("app_arenaExchange.csv", exchanges,
                             [](const Row& row, ExchangeTempData& d) { return readExchange(row, d) / 1000; });

std::vector<ExchangeTempData> warExchanges;
const TableFile warExchangeFile("app_msWarExchange.csv", warExchanges, readExchange,
                                sortedBy(warExchanges, &ExchangeTempData::id));

Table<std::vector<MSWarBetTemplateData>> bets;
// The key is curStage and not codeId, because several rules may belong to one stage and differ in
// the player levels they are offered to.
const TableFile betFile("app_warbet.csv", bets, [](const Row& row, MSWarBetTemplateData& d) {
    row(0, d.codeId, d.levelFloor, d.levelUpper, d.curStage);
    row(4, d.itemPayType, d.itemPayId, d.itemPayNum, d.itemWinType, d.itemWinId, d.itemWinNum);
    row(10, d.itemLoseType, d.itemLoseId, d.itemLoseNum);
    return d.curStage;
});

Table<MSWarPrizeTemplateData> stagePrizes;
// Keyed by stage, so that a lookup needs neither codeId nor step.
const TableFile stagePrizeFile("app_stageReward.csv", stagePrizes, [](const Row& row, MSWarPrizeTemplateData& d) {
    row(0, d.codeId, d.stage, d.step, d);
    return d.stage;
});

}  // namespace

const Table<ArenaRewardTempData>& arenaRewardData() { return rewards; }
const Table<ArenaRatingTempData>& arenaRatingData() { return ratings; }
const Table<std::vector<ExchangeTempData>>& arenaExchangeData() { return exchanges; }
const std::vector<ExchangeTempData>& mswarExchangeData() { return warExchanges; }
const Table<std::vector<MSWarBetTemplateData>>& msWarBetRuleData() { return bets; }
const Table<MSWarPrizeTemplateData>& msWarPrizeData() { return stagePrizes; }
