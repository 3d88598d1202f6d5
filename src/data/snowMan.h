/*
 * Describes the stages of the snowman, what each needs and gives, and the rewards for a span of
 * ranks.
 */
#pragma once
#include "data/table.h"

struct SnowManTemplateData {  // a stage of the snowman
    struct Need {
        int itemId = 0, itemNum = 0;
    };
    int id = 0, state = 0, oriId = 0;
    std::vector<Prize> rewards;
    // At most four, and empty if the row names none.
    std::vector<Need> needItems;
};
const Table<SnowManTemplateData>& snowManData();

struct SnowManRankTempleteData {
    int id = 0, minRank = 0, maxRank = 0;
    std::vector<Prize> rewards;
};
const Table<SnowManRankTempleteData>& snowManRankData();
