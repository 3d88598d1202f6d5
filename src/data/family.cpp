/*
 * Loads the family levels, the standard list and the rewards of three family activities. Rows are
 * filed under the number in column 0. The three reward files share one layout and so one reader,
 * but each fills a table of its own.
 */
#include "data/family.h"

namespace {

Table<FamilyinformationTemplateData> levels;
const TableFile levelFile("app_familyinformation.csv", levels, [](const Row& row, auto& d) {
    row(0, d.code, d.familyexp, d.elderNum, d.population);
    return d.code;
});

Table<FamilystandardlistTemplateData> standards;
const TableFile standardFile("app_familystandardlist.csv", standards, [](const Row& row, auto& d) {
    row(0, d.index, d);
    return d.index;
});

// The inherited Prize follows the description, in columns 2 to 4. A change here affects the boss,
// fight and country rewards alike.
int readReward(const Row& row, FamilyRewardRow& d) {
    row(0, d.index, d.des, d);
    return d.index;
}
Table<FamilyRewardRow> bossRewards, fightRewards, countryRewards;
const TableFile bossRewardFile("app_familyBossReward.csv", bossRewards, readReward);
const TableFile fightRewardFile("app_familyFightReward.csv", fightRewards, readReward);
const TableFile countryRewardFile("app_familyCountryReward.csv", countryRewards, readReward);

}  // namespace

const Table<FamilyinformationTemplateData>& familyinformationData() { return levels; }
const Table<FamilystandardlistTemplateData>& familystandardlistData() { return standards; }
const Table<FamilyRewardRow>& familyBossRewards() { return bossRewards; }
const Table<FamilyRewardRow>& familyFightRewards() { return fightRewards; }
const Table<FamilyRewardRow>& familyCountryRewards() { return countryRewards; }
