#pragma once
#include <cstdint>

// The windows of the highest heroes. All but the last are shown a HeroRef.
struct HeroUpgradeWindow {
    enum : uint32_t { FORM = 7001, BOOK, MAGIC, EXCHANGE };
};
