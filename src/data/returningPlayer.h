/*
 * Extends the voucher offer for returning players and adds their tasks and buffs. A task is itself
 * a prize, so it can be passed wherever a Prize is expected.
 */
#pragma once
#include "data/voucher.h"

struct BackUserShopData : VoucherShopData {
    int buyTotal = 0;
};
const Table<BackUserShopData>& backUserShopData();

struct BackUserTaskData : Prize {  // its item is a gift box
    int id = 0, taskType = 0, target = 0;
    std::string doc;
};
const std::vector<BackUserTaskData>& backUserTaskData();

struct BackBuffData {
    int id = 0;
    std::string des;
};
const Table<BackBuffData>& backBuffData();
