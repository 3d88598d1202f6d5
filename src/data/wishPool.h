/*
 * Declares the records of the wishing pool, which hold their prize as a member instead of deriving
 * from it.
 */
#pragma once
#include "data/table.h"

struct WishpoolRewardTemplateData {  // a blessing box
    int id = 0, need = 0;
    Prize item;
};
const Table<WishpoolRewardTemplateData>& wishpoolReward();

struct WishpoolTemplateData {
    int id = 0, type = 0;
    std::string name, desc;
    int need = 0;
    Prize item;
    int show = 0;
};
const Table<WishpoolTemplateData>& wishpoolData();
