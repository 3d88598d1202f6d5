/*
 * Declares the rows of the arena's ranks, exchange offers and tasks, with read-only access to each
 * table and to the rule text.
 */
#pragma once
#include "data/table.h"

// The qualifying arena.
struct NewArenaRankTemplateData {
    int id = 0;
    std::string name, desc;
    int score = 0;  // the lowest of the rank
    int winScore = 0, needNum = 0, win = 0, loseScore = 0;
    Prize item;  // a gift box
    int needTime = 0;
};
const Table<NewArenaRankTemplateData>& newArenaRankData();

struct NewArenaExchangeTemplateData {
    int id = 0;
    Prize item;
    int cost = 0, needRank = 0;
};
const Table<NewArenaExchangeTemplateData>& newArenaExchangeData();

struct NewArenaTaskTemplateData {
    int id = 0, type = 0;
    std::string name, desc;
    int count = 0, isOpen = 0;
    // Exactly five slots whatever the row holds, so size() does not tell how many prizes a task
    // gives.
    std::array<Prize, 5> items;
};
const Table<NewArenaTaskTemplateData>& newArenaTaskData();

const std::string& newArenaRuleData();
