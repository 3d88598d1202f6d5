/*
 * Loads the cities keyed by id.
 */
#include "data/cityBattle.h"

namespace {

Table<CityBattleData> cities;
const TableFile cityFile("app_bastionWar.csv", cities, [](const Row& row, CityBattleData& d) {
    row(0, d.id, d.pic, d.capacity, d.defense, d.overCapacity);
    // Column 5 is passed over: overCapacity is column 4 and coolDown column 6.
    row(6, d.coolDown, d.type, d.neighbor);
    return d.id;
});

}  // namespace

const Table<CityBattleData>& cityBattleData() { return cities; }
