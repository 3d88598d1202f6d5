#pragma once
#include "data/table.h"

struct HeroExpTemplateData {
    int level = 0, trait = 0, expLimit = 0, trainTime = 0, speedMoneyCost = 0;
};
struct TrainTypeTemplateData {
    int id = 0;
    int needTime = 0;  // hours
    int expTimes = 0, imgKey = 0;
};
struct TokenTemplateData {  // an order that fills up again over time
    int id = 0;
    std::string name;
    int restoreType = 0, restoreTime = 0, restoreNum = 0, max = 0;
};

const HeroExpTemplateData* heroExpData(int level, int trait);
const Table<double>& playerExpData();  // experience needed to pass a level
const Table<TrainTypeTemplateData>& trainTypeData();
const Table<TokenTemplateData>& tokenData();
const Table<std::string>& errorData();  // the texts of negative result codes
