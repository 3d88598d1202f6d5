/*
 * Declares the records of the camp and the accessors that lend them. The containers are shared and
 * const, so a screen that wants to change a record has to copy it first.
 */
#pragma once
#include "data/table.h"

// The camp: the buildings of its heroes, its mines, its quests and its hall.
struct WarfaceHeroBuildTemplateData {
    int heroCode = 0, buildIcon = 0, baseincome = 0, addIncome = 0;
    std::string buildName;
    int mapId = 0;
    // The row reader leaves this at 0.
    int isCanUse = 0;  // for the screen's own copy
};
const std::vector<WarfaceHeroBuildTemplateData>& warfaceHeroBuildData();

// The cost is the inherited Prize, so a record can be passed wherever a Prize is wanted.
struct WarfaceBuildCostTemplateData : Prize {
    int indexId = 0;
};
const Table<WarfaceBuildCostTemplateData>& warfaceBuildCostData();

struct WarfaceAssistTemplateData {
    int lv = 0, addNum = 0;
};
const Table<WarfaceAssistTemplateData>& warfaceAssistData();

struct MineTemplateData {
    int id = 0, img = 0, score = 0;
    std::string name;
    int score2 = 0;
};
const Table<MineTemplateData>& mineData();

struct WarfaceQuestSkillTemplateData {
    // The type is text here but a number in the quest hero below, so comparing the two needs a
    // conversion.
    std::string id, name, type, desc, imgKey;
    int effectType = 0, effectValue = 0, cope = 0;
};
const Table<WarfaceQuestSkillTemplateData>& warfaceQuestSkillData();

struct WarfaceQuestHeroTemplateData {
    std::string id, name;
    int type = 0, skill = 0, rate = 0;
};
const Table<WarfaceQuestHeroTemplateData>& warfaceQuestHeroData();

struct WarfaceQuestTemplateData {
    std::string id, name, desc;
    Prize reward1, reward2;
    int time = 0, need = 0, enemy1 = 0, enemy2 = 0, enemy3 = 0, maxHero = 0, cost = 0, level = 0;
};
const Table<WarfaceQuestTemplateData>& warfaceQuestData();

struct WarfaceBuildTemplateData {  // a level of the hall
    // All fields are text, so questNum and costNum must be converted before any arithmetic, and
    // their default is an empty text, not 0.
    std::string id, reward, questNum, costNum, next;
};
const Table<WarfaceBuildTemplateData>& warfaceBuildData();
