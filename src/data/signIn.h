#pragma once
#include "data/table.h"

struct DailySignTemplateData {
    int dayId = 0;
    std::string des;
    std::optional<Prize> qqVipItem;  // for platform members besides
    std::vector<Prize> items;
};
const Table<DailySignTemplateData>& dailySignData();

struct DailySignGiftTemplateData {
    int id = 0, giftCodeId = 0, day = 0;
};
const Table<DailySignGiftTemplateData>& dailySignGiftData();

struct DailySignNewTemplateData {
    int dayId = 0;
    std::string des;
    int vipLvl = 0;  // from this VIP level on the counts are doubled; 0 is never
    std::vector<Prize> items;
};
const Table<DailySignNewTemplateData>& dailySignNewDic();
const Table<DailySignNewTemplateData>& vipDailySignDic();  // for players who paid

// The running board: one step for each day.
int runStepLenght();
const Table<int>& runGiftStepDic();  // the gift of a step; steps without one are absent
const Table<Prize>& runPropDic();    // "award" and "cost" of a run
