/*
 * Declares an offer as plain number triples of type, id and count, not as Prize.
 */
#pragma once
#include "data/table.h"

struct GoddessTemplateData {  // two costs for one reward
    int id = 0;
    int costType1 = 0, costId1 = 0, costNum1 = 0;
    int costType2 = 0, costId2 = 0, costNum2 = 0;
    int rewardType = 0, rewardId = 0, rewardNum = 0;
};
const Table<GoddessTemplateData>& goddessDic();
