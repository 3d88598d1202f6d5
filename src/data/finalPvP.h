#pragma once
#include "data/table.h"

using FinalPvPHero = std::array<std::string, 10>;    // the code of a template hero, then those of his nine pieces
const SparseList<FinalPvPHero>& finalPvPHeroData();  // of the ultimate and the martial tournament
const SparseList<FinalPvPHero>& fuzionData();        // of the melee

struct FinalPvPSkillTemplateData {  // what a player may pick
    std::string id;
    std::string type;  // 1: a banner
    std::string skill;
};
const Table<FinalPvPSkillTemplateData>& finalPvPSkillData();

struct FinalPvPRankTemplateData {
    std::string id;  // the place
    std::string giftID;
};
const Table<FinalPvPRankTemplateData>& finalPvPRankData();

struct FinalPvPReachTemplateData {
    std::string id, giftID;
    std::string score;  // to reach
};
const Table<FinalPvPReachTemplateData>& finalPvPReachData();
