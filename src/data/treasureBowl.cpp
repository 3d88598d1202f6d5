/*
 * Reads the first three columns of one CSV file into a table keyed by lv.
 */
#include "data/treasureBowl.h"

namespace {

Table<CornucopiaTemplateData> levels;
const TableFile levelFile("app_treasureBowl.csv", levels, [](const Row& row, auto& d) {
    row(0, d.lv, d.time, d.stageRate);
    return d.lv;
});

}  // namespace

const Table<CornucopiaTemplateData>& cornucopiaData() { return levels; }
