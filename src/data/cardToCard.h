/*
 * Defines a reward row that is itself a TextPrize, with a text key.
 */
#pragma once
#include "data/table.h"

struct CardToCardRewardTemplateData : TextPrize {
    std::string index;
};
const Table<CardToCardRewardTemplateData>& cardToCardReward();
