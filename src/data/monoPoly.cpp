/*
 * Reads three files of the dice board: cells and finger-game favour go into tables looked up by
 * id, favour gifts into a plain list.
 */
#include "data/monoPoly.h"

namespace {

Table<MonoPolyGridTemplateData> cells;
const TableFile cellFile("app_richmanGame.csv", cells, [](const Row& row, MonoPolyGridTemplateData& d) {
    row(0, d.id, d.gridType, d.imgType, d.giftItem, d.eventType, d.eventParam, d.tipStr);
    return d.id;
});

std::vector<MonoPolyFavorTemplateData> favors;
const TableFile favorFile("app_heroFavorBonus.csv", favors,
                          [](const Row& row, MonoPolyFavorTemplateData& d) { row(0, d.id, d.needFavor, d.giftItem); });

// The value is a bare int with no room for its key, so the reader returns column 0 itself and
// takes the favour from column 2.
Table<int> fingers;
const TableFile fingerFile("app_morraValue.csv", fingers, [](const Row& row, int& favor) {
    row(2, favor);
    return row.i(0);
});

}  // namespace

const Table<MonoPolyGridTemplateData>& monoPolyGridDic() { return cells; }
const std::vector<MonoPolyFavorTemplateData>& monoPolyFavorArr() { return favors; }
const Table<int>& monoPolyBetDic() { return fingers; }
