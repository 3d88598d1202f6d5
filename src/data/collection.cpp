/*
 * Fills three tables keyed by the first column: collection items, scores and exchanges of items
 * for a gift. The block of needs and gift is read by readCollection, which takes its first column
 * as a parameter, so the block may start anywhere in a row.
 */
#include "data/collection.h"

namespace {

Table<PropTemplateData> items;
const TableFile itemFile("app_gather.csv", items, [](const Row& row, PropTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.isAdd, d.addMax, d.trait, d.moneyType, d.cost, d.canSell, d.discount);
    d.imgKey = "collection/" + d.imgKey;
    row(11, d.type, d.sellPriceBase, d.lastTime, d.canChange);
    return d.id;
});

Table<int> scores;
const TableFile scoreFile("app_gatherScore.csv", scores, [](const Row& row, int& score) {
    row(1, score);
    return row.i(0);
});

Table<CollectionTempData> exchanges;
const TableFile exchangeFile("app_gatherGift.csv", exchanges, [](const Row& row, CollectionTempData& d) {
    row(0, d.id, d.name, d.desc, d.exchangeNum);
    // The needs start at 4, 7, 10, 13 and 16 and the gift at 19, so its three columns end just
    // before the type at 22.
    readCollection(row, 4, d);
    row(22, d.type);
    return d.id;
});

}  // namespace

// Needs are appended, so d must come in with none; the gift list is replaced instead.
void readCollection(const Row& row, size_t needs, CollectionTempData& d) {
    for (const Prize& item : row.run(needs, needs + 12)) d.needItems.push_back({item});
    d.exchangeItems = row.run(needs + 15, needs + 15);
}

const Table<PropTemplateData>& collectionItemData() { return items; }
const Table<int>& collectionScore() { return scores; }
const Table<CollectionTempData>& collectionData() { return exchanges; }
