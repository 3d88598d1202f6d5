/*
 * Loads cards and gifts for two events into four tables, all keyed by card id. The events share
 * their readers, and the daily one adds a column for its cards.
 */
#include "data/crossCard.h"

namespace {

int readCard(const Row& row, VerticalInfoData& d) {
    row(0, d.cardId, d.num, d.description);
    return d.cardId;
}
Table<VerticalInfoData> cards, dailyCards;
const TableFile cardFile("app_cross.csv", cards, readCard);
const TableFile dailyCardFile("app_crossCard.csv", dailyCards, [](const Row& row, VerticalInfoData& d) {
    // Column 3 is read here alone, so cards of the other event keep turnTo at 0; readCard then
    // fills the rest and gives the key.
    row(3, d.turnTo);
    return readCard(row, d);
});

int readGift(const Row& row, VerticalGitData& d) {
    row(0, d.cardId, d.giftId);
    return d.cardId;
}
Table<VerticalGitData> gifts, dailyGifts;
const TableFile giftFile("app_crossGift.csv", gifts, readGift);
const TableFile dailyGiftFile("app_crosscardGift.csv", dailyGifts, readGift);

}  // namespace

const Table<VerticalInfoData>& verticalInfoData() { return cards; }
const Table<VerticalInfoData>& verticalDailyInfoData() { return dailyCards; }
const Table<VerticalGitData>& verticalGitData() { return gifts; }
const Table<VerticalGitData>& verticalDailyGitData() { return dailyGifts; }
