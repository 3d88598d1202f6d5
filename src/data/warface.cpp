/*
 * Loads the camp's data from eight CSV files, seven into tables and one into a plain list. Readers
 * pick the columns they need by position, and those of the tables return the record's first field
 * as the key. Quest skills, quest heroes, quests and halls have text ids, the others numbers. The
 * accessors lend the same containers read-only.
 */
#include "data/warface.h"

namespace {

std::vector<WarfaceHeroBuildTemplateData> heroBuildings;
// No key is returned, as a vector has none; a building is found by going through the list.
const TableFile heroBuildingFile("app_warfaceHeroBuild.csv", heroBuildings, [](const Row& row, auto& d) {
    row(0, d.heroCode, d.buildIcon, d.baseincome, d.addIncome, d.buildName, d.mapId);
});

Table<WarfaceBuildCostTemplateData> buildingCosts;
const TableFile buildingCostFile("app_warfaceBuildCost.csv", buildingCosts, [](const Row& row, auto& d) {
    // Passing d itself fills its Prize base from the columns after the id.
    row(0, d.indexId, d);
    return d.indexId;
});

Table<WarfaceAssistTemplateData> assists;
const TableFile assistFile("app_warfaceAssist.csv", assists, [](const Row& row, auto& d) {
    row(0, d.lv, d.addNum);
    return d.lv;
});

Table<MineTemplateData> mines;
const TableFile mineFile("app_warfaceMine.csv", mines, [](const Row& row, auto& d) {
    // Score and score2 are columns apart, so they cannot be read in one call; the columns between
    // the calls are passed over.
    row(0, d.id);
    row(2, d.img);
    row(5, d.score, d.name);
    row(9, d.score2);
    return d.id;
});

Table<WarfaceQuestSkillTemplateData> questSkills;
const TableFile questSkillFile("app_warfaceTaskSkill.csv", questSkills, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.type, d.desc);
    // Column 4 is read as a number and turned back into text: 12 gives questSkill/12.
    d.imgKey = "questSkill/" + std::to_string(row.i(4));
    row(5, d.effectType, d.effectValue, d.cope);
    return d.id;
});

Table<WarfaceQuestHeroTemplateData> questHeroes;
const TableFile questHeroFile("app_warfaceTaskHero.csv", questHeroes, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.type);
    row(4, d.skill);
    row(7, d.rate);
    return d.id;
});

Table<WarfaceQuestTemplateData> quests;
const TableFile questFile("app_warfaceTask.csv", quests, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.desc);
    row(4, d.reward1, d.reward2, d.time, d.need, d.enemy1, d.enemy2, d.enemy3, d.maxHero, d.cost, d.level);
    return d.id;
});

Table<WarfaceBuildTemplateData> halls;
const TableFile hallFile("app_warfaceBuildHall.csv", halls, [](const Row& row, auto& d) {
    row(0, d.id);
    // The numbers of this record are kept as text, questNum and costNum included.
    row(4, d.reward, d.questNum);
    row(8, d.costNum, d.next);
    return d.id;
});

}  // namespace

const std::vector<WarfaceHeroBuildTemplateData>& warfaceHeroBuildData() { return heroBuildings; }
const Table<WarfaceBuildCostTemplateData>& warfaceBuildCostData() { return buildingCosts; }
const Table<WarfaceAssistTemplateData>& warfaceAssistData() { return assists; }
const Table<MineTemplateData>& mineData() { return mines; }
const Table<WarfaceQuestSkillTemplateData>& warfaceQuestSkillData() { return questSkills; }
const Table<WarfaceQuestHeroTemplateData>& warfaceQuestHeroData() { return questHeroes; }
const Table<WarfaceQuestTemplateData>& warfaceQuestData() { return quests; }
const Table<WarfaceBuildTemplateData>& warfaceBuildData() { return halls; }
