#pragma once
#include <vector>

// What the arena across servers has told of itself.
struct ArenaDataState {
    bool MSTOPWAROPENED = false;
    int rankListSize = 0;        // of the hub that was shown last
    std::vector<int> lineSizes;  // players on each line
};
inline ArenaDataState ArenaData;
