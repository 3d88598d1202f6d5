#pragma once
#include <cstdint>

// All activities run, so that each window can be opened. Their icons would not fit on one screen: some show, and
// /control?icons=300 shows those from 300 on instead.
struct Activities {
    static inline int32_t iconsFrom = 0;
    static bool hasIcon(int32_t id);
};
