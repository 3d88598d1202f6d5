/*
 * Loads the maps, monsters and heroes of the reverse defence into separate containers keyed by id.
 * The map reader does the most: it unpacks tower places and drop points from text cells and fits
 * coordinates to the screen while loading, so a map's stored values depend on the launch scale.
 */
#include "data/sixYearWar.h"

#include "base/launch.h"
#include "base/number.h"

namespace {

SparseList<SixWarMapTemplateData> maps;
const TableFile mapFile("app_sixyearmapSite.csv", maps, [](const Row& row, auto& d) {
    row(0, d.id, d.imgKey, d.pathIds, d.name);
    // Each tower has two columns, its place as "x,y" and its hero: tower 0 uses 4 and 5, tower 8
    // uses 20 and 21.
    for (size_t i = 0; i < d.mapTower.size(); ++i) {
        auto place = row.split(4 + 2 * i, ',');
        // Makes both indexes below valid even if the cell lacks a comma.
        place.resize(2);
        d.mapTower[i] = {place[0], place[1], row.i(5 + 2 * i)};
    }
    d.endPoint = scaledPoint(row.text(22), '|');
    row(23, d.poker);
    // Without this test an empty cell would give one drop point made of empty parts. Of each point
    // only x is scaled here.
    if (row.filled(24))
        for (const auto& point : row.records(24, '|', ',', 3))
            d.putMonsterPoint.push_back(
                {toInt(toInt(point[0]) * Launch.SCALE_WIDTH()), toInt(point[1]), toInt(point[2])});
    if (row.filled(25)) d.needMonster = row.split(25, ',');
    return d.id;
});

Table<SixMonsterTemplateData> monsters;
const TableFile monsterFile("app_sixyearMonster.csv", monsters, [](const Row& row, auto& d) {
    row(0, d.codeId, d.name, d.des, d.picture, d.imgKey, d.grade);
    d.picture.insert(0, "sixMonster/");
    d.blood = row.i(6);
    row(7, d.speed, d.type, d.hit, d.skillId, d.costAbility, d.activation, d.monsterDomainType);
    return d.codeId;
});

Table<SixHeroTempalteData> heroes;
const TableFile heroFile("app_sixyearmapHero.csv", heroes, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.type, d.trait, d.grade, d.attack, d.speed, d.square, d.superSkill);
    return d.id;
});

}  // namespace

const SparseList<SixWarMapTemplateData>& sixYearmapData() { return maps; }
const Table<SixMonsterTemplateData>& sixYearMonsterData() { return monsters; }
const Table<SixHeroTempalteData>& sixYearheroData() { return heroes; }
