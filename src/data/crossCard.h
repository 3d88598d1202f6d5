#pragma once
#include "data/table.h"

// The two events with a cross of cards. A card's id is the digit of its row, then that of its column.

struct VerticalInfoData {
    int cardId = 0, num = 0;
    std::string description;
    int turnTo = 0;  // of the daily event
};
const Table<VerticalInfoData>& verticalInfoData();
const Table<VerticalInfoData>& verticalDailyInfoData();

struct VerticalGitData {  // the gift of a line or a day
    int cardId = 0, giftId = 0;
};
const Table<VerticalGitData>& verticalGitData();
const Table<VerticalGitData>& verticalDailyGitData();
