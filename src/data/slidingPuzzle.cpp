/*
 * Loads the prize for each sliding puzzle board, keyed by mapId.
 */
#include "data/slidingPuzzle.h"

namespace {

Table<HuaRongTemplateData> boards;
const TableFile boardFile("app_KlotskiGame.csv", boards, [](const Row& row, auto& d) {
    row(0, d.mapId);
    // Column 1 is not read.
    row(2, d);
    return d.mapId;
});

}  // namespace

const Table<HuaRongTemplateData>& huaRongData() { return boards; }
