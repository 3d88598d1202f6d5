/*
 * Fills three tables, for buildings, soldiers and maps, from CSV files. Each static TableFile
 * registers itself by file name and fills its table when the file is parsed, so the tables behind
 * the accessors stay empty until then.
 */
#include "data/soldierBattlefield.h"

#include "base/number.h"

namespace {

Table<CitBattleTemplateData> buildings;
const TableFile buildingFile("app_soldierBattlefield.csv", buildings, [](const Row& row, CitBattleTemplateData& d) {
    row(0, d.code, d.type, d.holdMax, d.attacRange, d.bulletKey, d.bulletEffectKey, d.effectid, d.bulletSpeed);
    d.attackCD = row.i(8);
    row(9, d.iniSoldierCode, d.initSoldierNum, d.soldierCycle, d.soldierCode, d.picture, d.name, d.display);
    return d.code;
});

Table<CitSoldierTemplateData> soldiers;
const TableFile soldierFile("app_soldierAttribute.csv", soldiers, [](const Row& row, CitSoldierTemplateData& d) {
    row(0, d.code, d.type, d.attack, d.hp, d.speed, d.picture);
    return d.code;
});

Table<CitMapTemplateData> maps;
const TableFile mapFile("app_soldierMap.csv", maps, [](const Row& row, CitMapTemplateData& d) {
    row(0, d.mapCode, d.picture, d.name, d.display, d.pathEndPoint);
    // One cell holds all cities of the map, split by "|" and then by commas into id, camp, x and
    // y. An entry whose id reads as 0 places no city and is dropped.
    for (const auto& part : row.records(4, '|', ',', 4))
        if (toReal(part[0]) != 0) d.items.push_back({part[0], part[1], part[2], part[3]});
    return d.mapCode;
});

}  // namespace

const Table<CitBattleTemplateData>& civBattleData() { return buildings; }
const Table<CitSoldierTemplateData>& civSoldierData() { return soldiers; }
const Table<CitMapTemplateData>& civMapData() { return maps; }
