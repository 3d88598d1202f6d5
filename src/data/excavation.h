/*
 * Declares the rows of the excavation tables and read-only access to them. Buildings and rewards
 * are found by index, while the score bands form a list without keys.
 */
#pragma once
#include "data/table.h"

struct ExcavateBuildTemplateData {
    int buildIndex = 0, buildType = 0, buildIcon = 0;
};
const Table<ExcavateBuildTemplateData>& excavateBuild();

struct ExcavateRewardTemplateData : Prize {
    int rewardIndex = 0, score = 0, show = 0;
};
const Table<ExcavateRewardTemplateData>& excavateRewardData();

struct ExcavateScoreTemplateData {  // a band of the final evaluation
    int evaluationIndex = 0, scoreMin = 0, scoreMax = 0, scoreLv = 0;
};
const std::vector<ExcavateScoreTemplateData>& excavateScoreData();
