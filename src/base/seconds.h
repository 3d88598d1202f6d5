#pragma once
#include <algorithm>
#include <cstdint>

// What a countdown is started with. A begun second counts, since one that starts at 0 never ends.
inline int wholeSeconds(int64_t milliseconds) {
    if (milliseconds <= 0) return 0;
    return static_cast<int>(std::min<int64_t>((milliseconds - 1) / 1000 + 1, INT32_MAX));
}
