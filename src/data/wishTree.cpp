/*
 * Reads three tables, the gifts of the wishing tree, the prizes of its event and the event's
 * levels, and hands them out read-only.
 */
#include "data/wishTree.h"

namespace {

Table<WishTreeTemplateData> gifts;
const TableFile giftFile("app_wishTree.csv", gifts, [](const Row& row, auto& d) {
    // Cells 1 and 3 are not read, so each field needs a call with its own position.
    row(0, d.id);
    row(2, d.itemType);
    row(4, d.itemId);
    d.itemNum = d.itemId;
    return d.id;
});

Table<ActWishTreeTemplateData> prizes;
const TableFile prizeFile("app_wishingTree.csv", prizes, [](const Row& row, auto& d) {
    // The prize cells lie between guarantee and position.
    row(0, d.index, d.treeType, d.unlocking, d.min, d.max, d.minAdd, d.guarantee, d, d.position, d.positionAdd);
    return d.index;
});

Table<ActWishTreeLvTemplateData> levels;
const TableFile levelFile("app_wishingLv.csv", levels, [](const Row& row, auto& d) {
    row(0, d.lv, d.gold, d.exp);
    return d.lv;
});

}  // namespace

const Table<WishTreeTemplateData>& wishTreeData() { return gifts; }
const Table<ActWishTreeTemplateData>& actWishTreeData() { return prizes; }
const Table<ActWishTreeLvTemplateData>& actWishTreeLvData() { return levels; }
