#pragma once
#include <cstdint>

#include "data/table.h"

// How far the opening chapters lead the player; table readers fill it, the tutorial and the battlefield ask.
struct GuideLimitsState {
    struct TowerOpen {
        int32_t showWave = 0, openWave = 0;
    };
    static constexpr int32_t LAST_HELPED_WAVE = 20;  // the last one in which heroes come to help
    int32_t MAX_HERO_GUIDE_WAVE = 0;
    Table<TowerOpen> towerOpenInfo;  // by the name of a build cell: its two grid indices joined by a comma
    int32_t totalSectionNum = 1;     // chapters of the chapter missions
};
inline GuideLimitsState GuideLimits;
