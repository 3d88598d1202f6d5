/*
 * Records and read-only accessors for achievements and score rewards; both records extend Prize,
 * so either can be passed where a Prize is taken.
 */
#pragma once
#include "data/table.h"

struct AchievementTemplateData : Prize {
    int index = 0, type = 0, ask = 0;
    std::string num;
    int save = 0, integral = 0;
    std::string name, desc;
};
const Table<AchievementTemplateData>& achievementData();

struct AchievementRewardTemplateData : Prize {
    int index = 0, needScore = 0;
};
const Table<AchievementRewardTemplateData>& achievementRewardData();
