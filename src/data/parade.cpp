/*
 * Reads nine files into tables keyed by the code in column 0: heroes, equipment, two kinds of
 * draws, score steps, maps, paths, waves and monsters. A map row lists pathIds, and a path row
 * holds its mapId and its points parsed from text. A wave keeps its monster groups twice, as the
 * file has them and as a parsed list, and delayMax is worked out from that list. Each table is
 * defined above the TableFile that refers to it, because objects in one source file are
 * initialised in order of definition.
 */
#include "data/parade.h"

namespace {

constexpr int HEAD_START = 3000;  // milliseconds before the first monster of a wave

// A cell that is empty or just "0" means no names; "a|b" gives two.
std::vector<std::string> names(const Row& row, size_t column) {
    const std::string cell = row.text(column);
    return cell.empty() || cell == "0" ? std::vector<std::string>() : splitText(cell, "|");
}

Table<ParadeHeroTemplateData> heroes;
const TableFile heroFile("app_battlefieldHero.csv", heroes, [](const Row& row, auto& d) {
    // The calls run on without a gap: six fields fill columns 0 to 5, the next call starts at 6,
    // and the last one ends at 36. A column added in the middle of the file moves the start of
    // each later call.
    row(0, d.heroCode, d.name, d.type, d.grade, d.description, d.piture);
    row(6, d.attackType, d.attackParm1, d.attackParm2, d.targetType, d.attack, d.speed, d.square, d.hp, d.pvpImg);
    row(15, d.critProb, d.critEffect, d.active, d.activeType, d.activeID, d.activeNum, d.synthetize);
    row(22, d.material1, d.material2, d.material3, d.material4, d.superSkill, d.comboSuitID1, d.comboSuitID2);
    row(29, d.comboSuitID3, d.comboSuitID4, d.comboSuitID5, d.comboSuitID6);
    row(33, d.equipNum, d.country, d.targetHero, d.towerId);
    return d.heroCode;
});

Table<ParadeEquipTemplateData> equips;
const TableFile equipFile("app_battlefieldEquip.csv", equips, [](const Row& row, auto& d) {
    // heroType is a list but takes a single column, 4, which is why hp lands on 9 and the next
    // call starts at 10.
    row(0, d.equipCode, d.name, d.display, d.piture, d.heroType, d.trait, d.attack, d.speed, d.square, d.hp);
    row(10, d.critProb, d.critEffect, d.suitId, d.comboId);
    row(14, d.attackParm1, d.attackParm2, d.attackParm3, d.attackParm4, d.attackParm5, d.attackParm6);
    row(20, d.attackPer, d.speedPer, d.hpPer, d.squarePer, d.critProbPer, d.critEffectPer);
    row(26, d.active, d.activeType, d.activeID, d.activeNum);
    return d.equipCode;
});

Table<ParadeBattlefieldPokerTemplateData> draws;
const TableFile drawFile("app_battlefieldPoker.csv", draws, [](const Row& row, auto& d) {
    row(0, d.indexId, d.grade1, d.grade2, d.grade3, d.grade4, d.grade5, d.grade6, d.cost);
    return d.indexId;
});

Table<ParadeBattlefieldSkillPokerTemplateData> skillCards;
const TableFile skillCardFile("app_battlefieldSkillPoker.csv", skillCards, [](const Row& row, auto& d) {
    row(0, d.skillId, d.grade1, d.cost);
    return d.skillId;
});

Table<ParadeIntegralTemplateData> steps;
const TableFile stepFile("app_battlefieldIntegral.csv", steps, [](const Row& row, auto& d) {
    row(0, d.indexId, d.score, d);
    return d.indexId;
});

Table<ParadeMapSiteTemplateData> maps;
const TableFile mapFile("app_battlefieldMapSite.csv", maps, [](const Row& row, auto& d) {
    row(0, d.indexId, d.mapName, d.maxLv);
    // Column 3 is passed over, so this call cannot be joined to the one before.
    row(4, d.imgKey, d.pathIds, d.endPoint, d.noPlace);
    return d.indexId;
});

Table<PathTemplateData> paths;
const TableFile pathFile("app_battlefieldMapPath.csv", paths, [](const Row& row, auto& d) {
    row(0, d.id, d.mapId);
    d.path = gridPoints(row.text(2));
    return d.id;
});

Table<ParadeWaveTemplateData> waves;
const TableFile waveFile("app_battlefieldWave.csv", waves, [](const Row& row, auto& d) {
    row(0, d.waveCode, d.mapCode, d.name, d.desc, d.pathMonstersIds, d.rewardsId, d.pvpSilver, d.tips, d.nextWave);
    row(9, d.waveName);
    // The same column 4 that filled pathMonstersIds, read again as one text for the parser, which
    // is also given the head start of 3000 milliseconds.
    d.pathMonsters = parseMonstersInPath(row.text(4), HEAD_START);
    // Must follow the parsing: on a list not yet filled it would not see this wave's monsters.
    d.delayMax = lastDelay(d.pathMonsters);
    return d.waveCode;
});

Table<ParadeMonsterTemplateData> monsters;
const TableFile monsterFile("app_battlefieldMonster.csv", monsters, [](const Row& row, auto& d) {
    row(0, d.codeId, d.name, d.display, d.imgKey, d.level, d.blood, d.speed, d.move, d.type, d.score, d.hit);
    // Names and rates alternate: sounds in column 11, their rate in 12, words in 13, their rate in
    // 14.
    d.dieSound = names(row, 11);
    d.dieWord = names(row, 13);
    row(12, d.soundRate);
    row(14, d.wordRate, d.skillId, d.talkTime, d.talk);
    return d.codeId;
});

}  // namespace

const Table<ParadeHeroTemplateData>& paradeHeroData() { return heroes; }
const Table<ParadeEquipTemplateData>& paradeEquipData() { return equips; }
const Table<ParadeBattlefieldPokerTemplateData>& paradeBattlefieldPokerData() { return draws; }
const Table<ParadeBattlefieldSkillPokerTemplateData>& paradeBattlefieldSkillPokerData() { return skillCards; }
const Table<ParadeIntegralTemplateData>& paradeIntegralData() { return steps; }
const Table<ParadeMapSiteTemplateData>& paradeMapSiteData() { return maps; }
const Table<PathTemplateData>& paradeMapPathData() { return paths; }
const Table<ParadeWaveTemplateData>& paradeWaveData() { return waves; }
const Table<ParadeMonsterTemplateData>& paradeMonsterData() { return monsters; }
