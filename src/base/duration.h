#pragma once
#include <algorithm>
#include <cstdint>

#include "base/long.h"

inline int wholeSeconds(Long milliseconds) {  // as a countdown takes them: never below 0
    return static_cast<int>(std::clamp<int64_t>(milliseconds.value() / 1000, 0, INT32_MAX));
}
