#pragma once
#include <cstddef>
#include <vector>

// How full a bar of five tiers is, from 0 to 1: each tier is a fifth, however far it lies from the one before.
inline double snowManFraction(const std::vector<int>& tiers, int total) {
    int base = 0;
    for (size_t tier = 0; tier < tiers.size(); base = tiers[tier++])
        if (const int target = tiers[tier]; target >= total)
            return ((target > base ? double(total - base) / (target - base) : 1) + double(tier)) / 5;
    return tiers.empty() ? 0 : 1;
}
