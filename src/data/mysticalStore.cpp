/*
 * Reads the treasure boxes, seven columns in a row from the first, into a table keyed by id.
 */
#include "data/mysticalStore.h"

namespace {

Table<MysticalStoreTemplateData> boxes;
const TableFile boxFile("app_mysticalInfo.csv", boxes, [](const Row& row, auto& d) {
    row(0, d.id, d.key, d.keyGold, d.gold, d.goldTen, d.name, d.des);
    return d.id;
});

}  // namespace

const Table<MysticalStoreTemplateData>& mysticalStoreData() { return boxes; }
