/*
 * Loads the cardToCard rewards keyed by their text index, with the TextPrize base filled from the
 * cells after it.
 */
#include "data/cardToCard.h"

namespace {

Table<CardToCardRewardTemplateData> rewards;
const TableFile rewardFile("app_cardToCard.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.index, d);
    return d.index;
});

}  // namespace

const Table<CardToCardRewardTemplateData>& cardToCardReward() { return rewards; }
