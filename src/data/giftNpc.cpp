/*
 * Files each gift under itemID, then times; the reader fills this two-level table itself, so the
 * clearing function is supplied here too.
 */
#include "data/giftNpc.h"

namespace {

Table<SparseList<ActSendGiftNpcTemplateData>> gifts;
const auto readGift = [](const Row& row) {
    ActSendGiftNpcTemplateData d;
    row(1, d.shopID, d.times, d.itemID, d.reward);
    gifts.group(d.itemID).put(d.times, d);
};
const TableFile giftFile("app_oneFreeRobot.csv", readGift, [] { gifts.clear(); }, {});

}  // namespace

const Table<SparseList<ActSendGiftNpcTemplateData>>& actSendGiftNpcData() { return gifts; }
