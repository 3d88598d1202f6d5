/*
 * Loads one CSV file of gambles, leaving columns and key to the shared readGamble.
 */
#include "data/turntableEgg.h"

namespace {

Table<GambleTemplateData> eggs;
const TableFile eggFile("app_turntableEgg.csv", eggs, [](const Row& row, auto& d) { return readGamble(row, d, 1); });

}  // namespace

const Table<GambleTemplateData>& anminEggData() { return eggs; }
