/*
 * Holds the rows of foods, their bosses and drops, with read-only access to the three tables.
 */
#pragma once
#include "base/long.h"
#include "data/boss.h"
#include "data/table.h"

struct FoodTemplateData {
    Long foodId;  // in no column, as isHas and num
    int foodCode = 0;
    std::string name;
    int trait = 0;  // quality
    int type = 0, addNumber = 0;
    std::string des, imgKey;
    // Read between des and imgKey, not in member order.
    std::array<Prize, 3> materialList;
    int isHas = 0, num = 0;
};
const Table<FoodTemplateData>& foodData();
const Table<BossTemplateData>& foodBossData();

struct FoodDropTemplateData : TextPrize {
    std::string id, smallPic;
};
const Table<FoodDropTemplateData>& foodDropData();
