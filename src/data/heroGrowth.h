#pragma once
#include "data/table.h"

struct TransferTemplateData {  // a trait step
    struct Cost {
        std::string costType, costValue;
    };
    int timesId = 0;  // the trait level from which the step starts
    int needLevel = 0;
    std::vector<std::vector<Cost>> upTraitCost;  // by hero grade - 1
};
const Table<TransferTemplateData>& transferData();

struct HeroWakeTemplateData {  // an awakening step
    int codeId = 0;            // hero grade * 100 + star level; grade 10 wakes as grade 9
    int nextLv = 0, costNum = 0;
    int attack = 0, speed = 0, range = 0, blood = 0;
    int skillAddition = 0, attackRate = 0, pvpRate = 0, pvpMult = 0, pvpHurt = 0;
};
const Table<HeroWakeTemplateData>& heroWakeData();
