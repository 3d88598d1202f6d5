/*
 * Reads the guild war's CSVs, from cities and zones to donations and rewards. Offers and rewards
 * are vectors in file order, the others tables keyed by the row's first column. The reward file
 * deals its rows out to two lists, so it brings its own reader and clearing function.
 */
#include "data/guildWar.h"

#include "data/map.h"

namespace {

Table<GuildWarCityTemplateData> cities;
const TableFile cityFile("app_city.csv", cities, [](const Row& row, auto& d) {
    row(0, d.codeId);
    // A city with nothing in this column keeps an empty list.
    if (row.filled(1)) d.expandID = row.split(1, ',');
    // Column 2 goes last: with 11, 12 and 13 in columns 2 to 4 the list is 12, 13, 11.
    d.fightPrizeList = {row.i(3), row.i(4), row.i(2)};
    row(5, d.capacity, d.memberMax, d.group, d.levelMin, d.levelMax);
    // One column holds both coordinates, parted by |.
    d.position = plainPoint(row.text(10), '|');
    row(11, d.fightBg, d.name, d.des, d.image, d.cityImg, d.nameImg, d.detectCost);
    return d.codeId;
});

Table<GuildWarTemplateData> zones;
const TableFile zoneFile("app_zone.csv", zones, [](const Row& row, auto& d) {
    row(0, d.group, d.guildNum, d.detectMax);
    d.citys = row.split(3, ',');
    return d.group;
});

Table<GuildWarEncourageTemplateData> encouragements;
const TableFile encouragementFile("app_encourage.csv", encouragements, [](const Row& row, auto& d) {
    row(0, d.num);
    // Column 1 is passed over; the cost takes columns 2 to 4, then come attr and CD.
    row(2, d.cost, d.attr, d.CD);
    return d.num;
});

Table<GuildWarMaxKillTemplateData> killLimits;
const TableFile killLimitFile("app_maxkill.csv", killLimits, [](const Row& row, auto& d) {
    row(0, d.vip, d.maxKill);
    return d.vip;
});

std::vector<ExchangeTempData> offers;
const TableFile offerFile("app_unionExchange.csv", offers, [](const Row& row, auto& d) {
    readExchange(row, d);
    // Read on its own from column 10, beside what readExchange takes from the row.
    row(10, d.changeMax);
});

Table<GuildWarSupportTemplateData> donations;
const TableFile donationFile("app_legiondonate.csv", donations, [](const Row& row, auto& d) {
    row(0, d.codeId, d, d.score);
    return d.codeId;
});

std::vector<GuildWarRewardTemplateData> damageRewards, killRewards;
// A 1 in column 1 sends the row to damageRewards; with another value, such as 2, it goes to
// killRewards.
const auto readReward = [](const Row& row) {
    GuildWarRewardTemplateData d;
    row(0, d.id);
    d.items = row.run(4, 10);
    row(13, d.img);
    (row.i(1) == 1 ? damageRewards : killRewards).push_back(d);
};
// Both lists are cleared together, since one file feeds both; a list left full would hold its rows
// twice after the next reading.
const TableFile rewardFile("app_unionBattleRanking.csv", readReward, [] {
    damageRewards.clear();
    killRewards.clear();
});

}  // namespace

const Table<GuildWarCityTemplateData>& guildWarCityData() { return cities; }
const Table<GuildWarTemplateData>& guildWarData() { return zones; }
const Table<GuildWarEncourageTemplateData>& guildWarEncourageData() { return encouragements; }
const Table<GuildWarMaxKillTemplateData>& guildWarMaxKillData() { return killLimits; }
const std::vector<ExchangeTempData>& guildWarExchangeData() { return offers; }
const std::vector<GuildWarRewardTemplateData>& guildWarDamageData() { return damageRewards; }
const std::vector<GuildWarRewardTemplateData>& guildWarKillData() { return killRewards; }
const Table<GuildWarSupportTemplateData>& guildWarSupportDic() { return donations; }
