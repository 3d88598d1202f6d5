/*
 * Reads the draws, keyed by times. When the file is finished, its row count goes to
 * goldComingTimes, which clearGameData resets along with the table.
 */
#include "data/godWealth.h"

#include "globals/globalVarData.h"

namespace {

int readDraw(const Row& row, GoldComingData& d) {
    row(0, d.times, d.needGold, d.minGold, d.maxGold, d.needVip);
    return d.times;
}
Table<GoldComingData> draws;
const TableFile drawFile("app_godWealth.csv", draws, readDraw,
                         {.finished = [](int rows) { GlobalVarData.goldComingTimes = rows; }});

}  // namespace

const Table<GoldComingData>& goldComingData() { return draws; }
