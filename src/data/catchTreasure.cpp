/*
 * Loads the falling items into a plain list; the reader returns no key, so rows are reached by
 * position, not by id.
 */
#include "data/catchTreasure.h"

namespace {

std::vector<CatchTreasureData> treasures;
const TableFile treasureFile("app_treasure.csv", treasures,
                             [](const Row& row, CatchTreasureData& d) { row(0, d.id, d, d.imgId); });

}  // namespace

const std::vector<CatchTreasureData>& catchTreasureDataList() { return treasures; }
