#pragma once
#include "data/table.h"
#include "data/wave.h"

const Table<WaveTemplateData>& hideWaveData();

struct HideMapCostTemplateData {  // what a sweep costs on a level
    int level = 0;
    std::array<Prize, 2> costList;  // silver, then an item
};
const Table<HideMapCostTemplateData>& hideWaveCostData();
