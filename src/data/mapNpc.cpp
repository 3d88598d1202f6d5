/*
 * Loads the walking characters, the battlefields of friendly characters and the horn forms into
 * three tables, each keyed by the row's first column.
 */
#include "data/mapNpc.h"

namespace {

Table<NpcWalkTemplateData> walkers;
const TableFile walkerFile("app_walk.csv", walkers, [](const Row& row, NpcWalkTemplateData& d) {
    row(0, d.codeId, d.name, d.sectionIndex, d.img, d.speed, d.words);
    d.items = row.run(6, 6);
    row(9, d.talkMessage);
    return d.codeId;
});

Table<NpcMapData> friends;
const TableFile friendFile("app_npcMapInfo.csv", friends, [](const Row& row, NpcMapData& d) {
    row(0, d.npcCode, d.npcName, d.mapId, d.waveId);
    // "12,3,4|12,5,6" gives two towers, the first at x 3 and y 4, all kept as text. The parts fill
    // Tower in the order of its members.
    for (const auto& part : row.records(4, '|', ',', 3)) d.towerData.push_back({part[0], part[1], part[2]});
    // As for the towers, but with five parts: code, x, y, level and trait.
    for (const auto& part : row.records(5, '|', ',', 5))
        d.heroData.push_back({part[0], part[1], part[2], part[3], part[4]});
    return d.npcCode;
});

Table<HornFormsTemplateData> horns;
const TableFile hornFile("app_hronCanal.csv", horns, [](const Row& row, HornFormsTemplateData& d) {
    row(0, d.id, d.name, d.position);
    return d.id;
});

}  // namespace

const Table<NpcWalkTemplateData>& npcWalkData() { return walkers; }
const Table<NpcMapData>& npcMessageData() { return friends; }
const Table<HornFormsTemplateData>& hornFormsData() { return horns; }
