/*
 * Loads the guild war's data: car levels, car strengthening steps, medal exchanges, maps and
 * cities. Car rows are keyed by their level, maps by server id and cities by code. The exchanges
 * form a list sorted by id, so its order does not follow the file.
 */
#include "data/cityWar.h"

namespace {

Table<UnionWarcarLvTempateData> carLevels;
const TableFile carLevelFile("app_unionTechnology.csv", carLevels, [](const Row& row, UnionWarcarLvTempateData& d) {
    row(0, d.unionWarCarLv, d.unionWarCarAttack, d.unionWarCarHp, d.unionWarCarSpeed, d.unionWarCarExp);
    return d.unionWarCarLv;
});

Table<UnionWarCarStrengData> carSteps;
const TableFile carStepFile("app_technologyStrength.csv", carSteps, [](const Row& row, UnionWarCarStrengData& d) {
    row(0, d.strengLv, d.attackAdd, d.attackNeed, d.hpAdd, d.hpNeed);
    return d.strengLv;
});

std::vector<ExchangeTempData> exchanges;
const TableFile exchangeFile("app_medalsTokenexchange.csv", exchanges, readExchange,
                             sortedBy(exchanges, &ExchangeTempData::id));

Table<UnionWarAllTemplateData> maps;
const TableFile mapFile("app_jtall.csv", maps, [](const Row& row, UnionWarAllTemplateData& d) {
    // Columns 3 to 5 are passed over; maxNum is column 6.
    row(0, d.serverId, d.mapPic, d.limitLv);
    row(6, d.maxNum);
    return d.serverId;
});

Table<UnionWarCityTemplateData> cities;
std::optional<int> readCity(const Row& row, UnionWarCityTemplateData& d) {
    row(0, d.codeId, d.serverId, d.name, d.des, d.image, d.levelLow, d.levelTop);
    // An empty result keeps the row out of the table: server ids 1001 and 2001 pass, 1002 is
    // dropped.
    if (d.serverId % 1000 != 1) return {};  // all server groups fight on the cities of the first
    // Column 7 holds the whole point in one cell, with a bar between its parts.
    d.position = scaledPoint(row.text(7), '|');
    row(8, d.capacity, d.prizeId);
    // Column 13 becomes entry 1, ahead of 11 and 12, so positions in the list do not follow the
    // column order.
    for (const size_t column : {10, 13, 11, 12}) d.fightPrizeList.push_back(row.i(column));
    row(14, d.fightBg, d.cityImg, d.nameImg);
    return d.codeId;
}
const TableFile cityFile("app_jtchengchi.csv", cities, readCity);

}  // namespace

const Table<UnionWarcarLvTempateData>& unionTechnologyData() { return carLevels; }
const Table<UnionWarCarStrengData>& technologyStrengthData() { return carSteps; }
const std::vector<ExchangeTempData>& unionWarExchange() { return exchanges; }
const Table<UnionWarAllTemplateData>& unionWarAllData() { return maps; }
const Table<UnionWarCityTemplateData>& unionWarCity() { return cities; }
