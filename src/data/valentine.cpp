/*
 * Loads two CSV files, one of cards and one of gifts, into tables keyed by id.
 */
#include "data/valentine.h"

namespace {

Table<ValentineCardTemplateData> cards;
const TableFile cardFile("app_valentineCard.csv", cards, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.img);
    return d.id;
});

Table<ValentineGiftTemplateData> gifts;
const TableFile giftFile("app_valentineGift.csv", gifts, [](const Row& row, auto& d) {
    row(0, d.id);
    // The file names only the box, in column 1; the kind of prize is fixed here.
    d.reward = {Prize::GIFT_BOX, row.i(1), 0};
    return d.id;
});

}  // namespace

const Table<ValentineCardTemplateData>& valentineCardData() { return cards; }
const Table<ValentineGiftTemplateData>& valentineGiftData() { return gifts; }
