/*
 * Loads the battle chess data: heroes, combos, equipment, draws and rewards, each from its own
 * file into its own table. The key is the first column in all five. Most readers only copy
 * columns, but the combo reader also collects a list of varying length, and the equipment reader
 * completes the picture's path.
 */
#include "data/battleChess.h"

namespace {

Table<ChessHeroTempalteData> heroes;
const TableFile heroFile("app_battleChessHero.csv", heroes, [](const Row& row, auto& d) {
    // The calls follow one another without a gap, starting at 0, 10, 12, 13, 18 and 25, so a
    // column inserted in the file moves the start of every later call.
    row(0, d.id, d.name, d.type, d.grade, d.star, d.des, d.imgKey, d.nationality, d.pvpImg, d.pvpSkillId);
    row(10, d.attack, d.speed);
    // Goes through row.i, so hp takes the column as a whole number whatever the type of the field.
    d.hp = row.i(12);
    row(13, d.critProb, d.critEffect, d.hitChance, d.dodgeChance, d.skillChance);
    row(18, d.active, d.activeType, d.activeID, d.activeNum, d.synthetize, d.materilNum, d.targetHero);
    row(25, d.recovery, d.cardNum, d.valueNum, d.returnCode, d.returnNum);
    return d.id;
});

Table<ChessFormationTemplateData> combos;
const TableFile comboFile("app_battleChessCombo.csv", combos, [](const Row& row, auto& d) {
    row(0, d.codeId, d.name, d.readme, d.comboType, d.comboValue, d.tarageObject, d.objectValue);
    // Up to four triples start at columns 7, 10, 13 and 16: 4, 2 and 7 in columns 10 to 12 add {4,
    // 2, 7}. A triple with quality 0 is skipped, so items may be shorter than four.
    for (size_t column = 7; column <= 16; column += 3)
        if (const int quality = row.i(column)) d.items.push_back({quality, row.i(column + 1), row.i(column + 2)});
    return d.codeId;
});

Table<ChessEquipTemplateData> equips;
const TableFile equipFile("app_battleChessEquip.csv", equips, [](const Row& row, auto& d) {
    row(0, d.equipCode, d.name, d.des, d.imgKey, d.heroTypeItems, d.trait, d.attack, d.speed, d.hp);
    row(9, d.critProb, d.critEffect, d.suitId);
    row(12, d.attackPer, d.speedPer, d.hpPer, d.squarePer, d.critProbPer, d.critEffectPer);
    row(18, d.active, d.activeType, d.activeID, d.activeNum);
    // Can only follow the first row call, which sets imgKey: "12" becomes "equip/12". Hero
    // pictures get no such folder here.
    d.imgKey.insert(0, "equip/");
    return d.equipCode;
});

Table<ChessPokerTemplateData> draws;
const TableFile drawFile("app_battleChessPoker.csv", draws, [](const Row& row, auto& d) {
    // The six grades fill columns 1 to 6 in order, and cost and heroNum come right after them.
    row(0, d.indexId, d.grade1, d.grade2, d.grade3, d.grade4, d.grade5, d.grade6, d.cost, d.heroNum);
    return d.indexId;
});

Table<ChessRewardTemplateData> rewards;
const TableFile rewardFile("app_battleChessList.csv", rewards, [](const Row& row, auto& d) {
    // The prize is kept as three separate numbers here, not as a Prize, so code that takes a Prize
    // has to build one from them.
    row(0, d.index, d.matchType, d.rankingEnd, d.itmeType, d.itemId, d.itemNum);
    return d.index;
});

}  // namespace

const Table<ChessHeroTempalteData>& chessheroData() { return heroes; }
const Table<ChessFormationTemplateData>& chessFormationData() { return combos; }
const Table<ChessEquipTemplateData>& chessEquipData() { return equips; }
const Table<ChessPokerTemplateData>& chessPokerData() { return draws; }
const Table<ChessRewardTemplateData>& chessRewardData() { return rewards; }
