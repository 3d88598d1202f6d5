/*
 * Loads the waves, through the shared readWave, and the costs by level, where costList takes two
 * prizes in a row.
 */
#include "data/hiddenPass.h"

namespace {

Table<WaveTemplateData> waves;
const TableFile waveFile("app_hideWave.csv", waves, readWave);

Table<HideMapCostTemplateData> costs;
const TableFile costFile("app_japanMoney.csv", costs, [](const Row& row, auto& d) {
    row(0, d.level, d.costList);
    return d.level;
});

}  // namespace

const Table<WaveTemplateData>& hideWaveData() { return waves; }
const Table<HideMapCostTemplateData>& hideWaveCostData() { return costs; }
