/*
 * Loads the levels, monsters, equipment, rank gifts and exchange offers of the lord battle. Four
 * go into tables keyed by their first column, the offers into a vector without a key. The places
 * of a level's monsters and the picture path of a piece of equipment are worked out while the row
 * is read.
 */
#include "data/lordBattle.h"

namespace {

Table<MarsMapTemplateData> maps;
const TableFile mapFile("app_marsMap.csv", maps, [](const Row& row, auto& d) {
    row(0, d.mapId, d.name, d.des, d.needAttack, d.score, d.costGold);
    // A blank cell leaves mapSpace empty; "100,200|300,400" gives two places, with the x not
    // stretched to the screen.
    if (row.filled(6))
        for (const auto& place : row.split(6, '|')) d.mapSpace.push_back(plainPoint(place, ','));
    row(7, d.equipList);
    return d.mapId;
});

Table<SixMonsterTemplateData> monsters;
const TableFile monsterFile("app_marsMonster.csv", monsters, [](const Row& row, auto& d) {
    row(0, d.codeId, d.name, d.des, d.imgKey, d.level);
    d.blood = row.i(5);
    // Columns 6 and 7 are passed over.
    row(8, d.monsterDomainType);
    return d.codeId;
});

Table<MarsEquipTemplateData> equips;
const TableFile equipFile("app_marsEquip.csv", equips, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.position, d.trait, d.point, d.attack);
    // Must follow the read above, which sets imgKey: "12" becomes "equip/12".
    d.imgKey.insert(0, "equip/");
    return d.id;
});

Table<MarsRankTemplateData> ranks;
const TableFile rankFile("app_marsRanking.csv", ranks, [](const Row& row, auto& d) {
    row(0, d.id, d.giftId);
    return d.id;
});

std::vector<MarsExchangeTemplateData> offers;
const TableFile offerFile("app_marsChange.csv", offers,
                          [](const Row& row, auto& d) { row(0, d.id, d.cost, d.type, d.itemID, d.num); });

}  // namespace

const Table<MarsMapTemplateData>& marsMap() { return maps; }
const Table<SixMonsterTemplateData>& marsMonsterData() { return monsters; }
const Table<MarsEquipTemplateData>& marsEquipData() { return equips; }
const Table<MarsRankTemplateData>& marsRankData() { return ranks; }
const std::vector<MarsExchangeTemplateData>& marsExchangeData() { return offers; }
