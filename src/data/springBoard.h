/*
 * Records for the enemies, questions and events of the board, with tables keyed by id. Monsters
 * and bosses have one record type but separate tables, so an id must be looked up in the table of
 * its own kind.
 */
#pragma once
#include "data/table.h"

struct ActMonopolyEnemyTemplateData {
    int id = 0;
    Prize cost, reward1, reward2, reward3;
};
const Table<ActMonopolyEnemyTemplateData>& actMonopolyMonsterData();
const Table<ActMonopolyEnemyTemplateData>& actMonopolyBossData();

struct ActMonopolyAnswerTemplateData {
    int id = 0;
    Prize rightItem, failItem;  // for a right and for a wrong answer
    std::string quest;
    int answer1 = 0, answer2 = 0, answer3 = 0, answer4 = 0;
};
const Table<ActMonopolyAnswerTemplateData>& actMonopolyAnswerData();

struct ActMonopolyEventTemplateData {
    int id = 0, quality = 0;
    std::string desc;
};
const Table<ActMonopolyEventTemplateData>& actMonopolyEventData();
