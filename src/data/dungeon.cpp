/*
 * Fills three containers: the stages, their special copies and the monster texts of the copies.
 * Stages and monster texts are filed under the id that their reader returns, while the copies form
 * a plain list sorted by codeId. Callers get const references.
 */
#include "data/dungeon.h"

namespace {

Table<DungeonTemplateData> stages;
const TableFile stageFile("app_dungeon.csv", stages, [](const Row& row, DungeonTemplateData& d) {
    row(0, d.id, d.waveId, d.levelDif);
    // spawn() and the list for the bar both start from the text in column 5, so a change to that
    // cell's format touches both.
    d.spawn(row.text(5));
    d.monsterListInBar = parseMonsters(row.text(5));
    row(6, d.des, d.npcId, d.npcDropDesc);
    if (!row.blank(9)) row(9, d.dialogGuideIds);
    row(10, d.loseWords, d.winWords, d.pokerId);
    d.pveMonsterHpRate = hpRate(row, 16);
    return d.id;
});

void readCopy(const Row& row, DuplicateTemplateData& d) {
    row(0, d.codeId, d.des, d.type, d.level, d.timesMax);
    row(7, d.normalMonsterTimeSpace, d.specialMonsterId, d.specialMonsterTime, d.specialMonsterPathId);
    row(11, d.towerNumMax, d.skillInfo);
    row(15, d.monsterImgKey);
    d.shieldGodImg = row.i(16) == 1;
    // "3,150|5,200" stores 150 for tower type 3 and 200 for type 5.
    for (const auto& part : row.records(17, '|', ',', 2)) d.certainRangeDic.put(part[0], part[1]);
}
std::vector<DuplicateTemplateData> copies;
const TableFile copyFile("app_stageSP.csv", copies, readCopy, sortedBy(copies, &DuplicateTemplateData::codeId));

Table<DuplicateMonsterTemplateData> copyMonsters;
int readCopyMonster(const Row& row, DuplicateMonsterTemplateData& d) {
    row(0, d.id, d.monsterInfo);
    return d.id;
}
const TableFile copyMonsterFile("app_monsterGatherSP.csv", copyMonsters, readCopyMonster);

}  // namespace

const Table<DungeonTemplateData>& dungeonData() { return stages; }
const std::vector<DuplicateTemplateData>& duplicateData() { return copies; }
const Table<DuplicateMonsterTemplateData>& duplicateMonsterData() { return copyMonsters; }
