#pragma once
#include <algorithm>
#include <cstdint>

// What a countdown is started with. Less than a second counts as one, since a countdown from 0 never ends.
inline int wholeSeconds(int64_t milliseconds) {
    if (milliseconds <= 0) return 0;
    return static_cast<int>(std::clamp<int64_t>(milliseconds / 1000, 1, INT32_MAX));
}
