#pragma once
#include <vector>

// Bosses that heroes fight alone.
struct HeroBossDataState {
    int foodBossId = 0;
    std::vector<int> willGetPropList;  // codes of what it has dropped
};
inline HeroBossDataState HeroBossData;
