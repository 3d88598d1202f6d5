/*
 * Loads the tower buildings keyed by id and finds an upgraded one from its three parts.
 */
#include "data/building.h"

namespace {

Table<BuildingTemplateData> buildings;

const TableFile buildingFile("app_building.csv", buildings, [](const Row& row, BuildingTemplateData& d) {
    row(0, d.id, d.name, d.nextLevelIds, d.type, d.level, d.nextLevelHeroTraitName, d.des, d.imgKey, d.bodyKey,
        d.bulletKey, d.bulletEffectKey, d.attackType, d.moneyType, d.moneyCost, d.moneyBack, d.attack, d.attackDes,
        d.harmRange, d.buffId, d.attackRange, d.bulletSpeed, d.attackSpeedDes, d.attackCD, d.attackWord, d.wordRate,
        d.attackNum, d.towerBlood);
    return d.id;
});

}  // namespace

const Table<BuildingTemplateData>& buildingData() { return buildings; }
const BuildingTemplateData* upgradedBuilding(int heroType, int branch, int trait) {
    // The parts are joined as text, not added: hero type 2, branch 1 and trait 3 look up "213",
    // which must equal the digits of the id.
    return buildings.find(std::to_string(heroType) + std::to_string(branch) + std::to_string(trait));
}
