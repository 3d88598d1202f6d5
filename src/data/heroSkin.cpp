/*
 * Loads hero skins, the upgraded forms of heroes and the costs of upgrading, each into a table
 * keyed by its first column.
 */
#include "data/heroSkin.h"

namespace {

Table<HeroSkinTemplateData> skins;
Table<HeroUpgradeTemplateData> upgrades;
Table<HeroUpgradeCost> costs;

const TableFile skinFile("app_heroSkin.csv", skins, [](const Row& row, HeroSkinTemplateData& d) {
    row(0, d.skinCode, d.heroCode, d.pveImg, d.name, d.des, d.imgKey, d.attack, d.speed, d.hp, d.attackPer, d.speedPer,
        d.hpPer);
    return d.skinCode;
});
const TableFile costFile("app_heroUpgradeCost.csv", costs, [](const Row& row, HeroUpgradeCost& d) {
    // The id takes column 0 and the Prize part the columns after it.
    row(0, d.id, d);
    return d.id;
});
const TableFile upgradeFile("app_heroUpgrade.csv", upgrades, [](const Row& row, HeroUpgradeTemplateData& d) {
    row(0, d.heroCode, d.icon, d.name);
    return d.heroCode;
});

}  // namespace

const Table<HeroUpgradeCost>& heroUpgradeCosts() { return costs; }
const Table<HeroSkinTemplateData>& heroSkinData() { return skins; }
// Despite the name, the key is heroCode and not a grade.
const Table<HeroUpgradeTemplateData>& heroGradeDict() { return upgrades; }
