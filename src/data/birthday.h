/*
 * Defines two records that inherit Prize, so a row can itself be used as the prize.
 */
#pragma once
#include "data/table.h"

struct ThankBirthdayRewardTemplateData : Prize {
    int vipLv = 0;
};
const Table<ThankBirthdayRewardTemplateData>& thankBirthdayRewardData();

struct Pellundra8yearTemplateData : Prize {
    /* The key is text here, unlike vipLv. */
    std::string index;
    int tabs = 0, birthday = 0, level = 0, viplevel = 0, itemPlace = 0;
    std::string words;
};
const Table<Pellundra8yearTemplateData>& pellundra8yearData();
