#pragma once
#include "data/table.h"

// Sign-in calendars of single activities.
struct NewDaysignData {
    int id = 0;  // the day; 1000 is the last cell of the calendar
    std::array<Prize, 4> rewardList;
};
const Table<NewDaysignData>& signActData();

struct MammonSignTemplateData {
    int signID = 0;
    int coinSum = 0;  // of all late sign-ins up to this one
};
const Table<MammonSignTemplateData>& mammonSignData();

struct ContinuationSignTemplateData {
    int dayNum = 0;
    std::vector<Prize> items;
};
const Table<ContinuationSignTemplateData>& continuationSignData();

struct ContinuationSignRewardTemplateData : Prize {
    int code = 0;
};
const Table<ContinuationSignRewardTemplateData>& continuationSignRewardData();
const Table<Prize>& signinNewData();  // big prizes of the seven-day rounds: 1007, 1014, 1021
