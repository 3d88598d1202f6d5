#pragma once
#include "data/table.h"

// The battle royale of soldiers, and the drill, which is priced the same way.
struct EatChickenTemplateData : Prize {
    int id = 0;
    int listType = 0;  // 1: a prize of a match, else of a place in the ranking
    int rankingStart = 0, rankingEnd = 0, score = 0;
};
const std::vector<EatChickenTemplateData>& eatChickenList();

struct EatMonsterTemplateData {
    int id = 0, minAttack = 0, maxAttack = 0, hp = 0, crit = 0, drop = 0, name = 0, display = 0, imageKey = 0;
};
const Table<EatMonsterTemplateData>& eatMonsterList();

struct EatEquipTemplateData {  // found during a match
    int id = 0, type = 0, minAttack = 0, maxAttack = 0, hp = 0, crit = 0, value = 0, time = 0;
    int AttackPer = 0, hpPer = 0;
    std::string imgKey, name, des, tip;
};
const Table<EatEquipTemplateData>& eatEatEquipList();

struct EatSoldiercostTemplateData {
    int id = 0;
    int minNum = 0, maxNum = 0;  // matches played
    int cost = 0;
};
const Table<EatSoldiercostTemplateData>& eatSoldiercostDic();
const Table<EatSoldiercostTemplateData>& drilleatSoldiercostDic();

struct DrillRewardTemplateData : Prize {
    int id = 0, listType = 0, part = 0, rankingStart = 0, rankingEnd = 0, score = 0;
};
const std::vector<DrillRewardTemplateData>& drillRewardList();
