#pragma once
#include "data/table.h"

struct DailyRewardTemplate : Prize {  // a gift of a platform
    int ID = 0;  // the platform's number (3000 game hall, 2000 Qzone, 14000 others) plus the day; 0 is the daily gift
    int pf = 0;
    int day() const { return ID % 1000; }
};
const Table<DailyRewardTemplate>& dailyRewardData();
