#pragma once
#include "data/table.h"

struct LivenessTemplateData {  // a daily task
    int id = 0;
    int type = 0;  // its picture, and where its button leads
    std::string name, desc;
    int num = 0;    // to reach
    int score = 0;  // the points it earns
    Prize item;     // without a count, as that of the boxes
};
const Table<LivenessTemplateData>& livenessData();

struct LivenessRewardTemplateData {  // a box that the points open
    int id = 0, type = 0, score = 0;
    Prize item;
};
const Table<LivenessRewardTemplateData>& livenessRewardData();
