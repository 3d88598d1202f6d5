#pragma once
#include "data/table.h"

struct SnowManItemTemplateData {  // a prize to show
    int id = 0;
    Prize item;
};
const std::vector<SnowManItemTemplateData>& snowManItemData();

struct SnowManRewardTemplateData {
    int id = 0;
    int type = 0;   // 1: for the player's own donations, 2: for the server's
    int score = 0;  // to reach
    Prize item;
};
const Table<SnowManRewardTemplateData>& snowManRewardData();

struct SnowManEggTemplateData {
    int id = 0;
    Prize item;
};
const Table<SnowManEggTemplateData>& snowManEggData();
