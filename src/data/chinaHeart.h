/*
 * Defines the rows for honours, wakes, stories and the two kinds of stage, which share one record.
 */
#pragma once
#include "data/table.h"

struct ChinaHeartHonourTemplateData {
    int id = 0, startDay = 0, endDay = 0, name = 0, storyID = 0;
};
const Table<ChinaHeartHonourTemplateData>& chinaHeartHonourData();

struct ChinaHeartWakeTemplateData {
    int id = 0;
    /* Both rewards are spelled out as numbers, so code that takes a Prize has to build one from
       them. */
    int rewardType1 = 0, rewardId1 = 0, rewardNum1 = 0;
    int rewardType2 = 0, rewardId2 = 0, rewardNum2 = 0;
    int name = 0, storyID = 0;
};
const Table<ChinaHeartWakeTemplateData>& chinaHeartWakeData();

struct ChinaHeartStoryTemplateData {
    int id = 0;
    std::string time;
    int photo = 0;
    std::string title, story;
};
const Table<ChinaHeartStoryTemplateData>& chinaHeartStoryData();

struct ChinaStageTemplateData {
    int id = 0, need = 0;
    Prize reward;
    int storyID = 0;
};
const SparseList<ChinaStageTemplateData>& chinaTherionData();
const SparseList<ChinaStageTemplateData>& reformData();
