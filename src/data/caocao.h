/*
 * Defines the records for EMS rewards and for offers that tie two prizes to one shopID.
 */
#pragma once
#include "data/table.h"

struct EmsTemplateData {
    int id = 0;
    Prize reward;
};
const Table<EmsTemplateData>& emsData();

struct RechargeBuyTemplateData {  // a reward paired with a purchase
    int id = 0;
    Prize rewardItem;
    int shopID = 0;
    Prize buyItem;
};
const Table<RechargeBuyTemplateData>& rechargeBuyData();
