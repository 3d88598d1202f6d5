/*
 * Describes the sky lantern's weighted prizes, which are looked up by group, and its prize sets,
 * looked up by id.
 */
#pragma once
#include "data/table.h"

struct KmdTurnTemplateData : Prize {
    int indexId = 0;
    int rewardGroup = 0;  // from 1
    int weight = 0;
};
const Table<std::vector<KmdTurnTemplateData>>& kmdTurnData();  // by reward group, counted from 0 here

struct KmdTurnPrizeTemplateData {
    int id = 0;
    // At most six, each with a count of 1.
    std::vector<Prize> items;
};
const Table<KmdTurnPrizeTemplateData>& kmdTurnPrizeData();
