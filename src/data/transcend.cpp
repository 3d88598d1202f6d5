/*
 * Reads one CSV file into a table keyed by level, with experience and two items for each.
 */
#include "data/transcend.h"

namespace {

Table<TranscendTemplateData> levels;
const TableFile levelFile("app_transcend.csv", levels, [](const Row& row, auto& d) {
    row(0, d.level, d.exp, d.item1, d.item2);
    return d.level;
});

}  // namespace

const Table<TranscendTemplateData>& transcendData() { return levels; }
