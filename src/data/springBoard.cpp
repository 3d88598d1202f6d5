/*
 * Loads the enemies, questions and events of the board into four tables, all keyed by id. The
 * readers name their starting columns, as the files hold cells between that no record keeps.
 */
#include "data/springBoard.h"

namespace {

Table<ActMonopolyEnemyTemplateData> monsters;
const TableFile monsterFile("app_springMonster.csv", monsters, [](const Row& row, auto& d) {
    // In this file the cost follows the id directly, and the rewards start at column 5.
    row(0, d.id, d.cost);
    row(5, d.reward1, d.reward2, d.reward3);
    return d.id;
});

Table<ActMonopolyEnemyTemplateData> bosses;
const TableFile bossFile("app_springBoss.csv", bosses, [](const Row& row, auto& d) {
    row(0, d.id);
    // Bosses share the record type of the monsters but not the column order: here the rewards come
    // first and the cost last. The order of the arguments must follow the file.
    row(3, d.reward1, d.reward2, d.reward3, d.cost);
    return d.id;
});

Table<ActMonopolyAnswerTemplateData> questions;
const TableFile questionFile("app_springAnswer.csv", questions, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.rightItem, d.failItem, d.quest, d.answer1, d.answer2, d.answer3, d.answer4);
    return d.id;
});

Table<ActMonopolyEventTemplateData> events;
const TableFile eventFile("app_springAllEvent.csv", events, [](const Row& row, auto& d) {
    row(0, d.id);
    row(5, d.quality, d.desc);
    return d.id;
});

}  // namespace

const Table<ActMonopolyEnemyTemplateData>& actMonopolyMonsterData() { return monsters; }
const Table<ActMonopolyEnemyTemplateData>& actMonopolyBossData() { return bosses; }
const Table<ActMonopolyAnswerTemplateData>& actMonopolyAnswerData() { return questions; }
const Table<ActMonopolyEventTemplateData>& actMonopolyEventData() { return events; }
