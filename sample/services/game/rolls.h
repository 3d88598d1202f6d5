/*
 * Turns random numbers into whole numbers within bounds and into weighted choices.
 */
#pragma once
#include "base/clock.h"

// The + 1 brings the upper bound into the range.
inline int32_t rollBetween(int32_t least, int32_t most) { return least + int32_t(randomNumber() * (most - least + 1)); }

// The place, from 0, that chance picks by these weights.
template <class Weights>
int32_t rollWeighted(const Weights& weights) {
    int32_t sum = 0, place = 0;
    for (const int32_t weight : weights) sum += weight;
    int32_t roll = rollBetween(0, sum - 1);
    for (const int32_t weight : weights) {
        // With weights 2 and 3, a roll of 3 leaves 1 after the first and falls below 0 at the
        // second: place 1.
        if ((roll -= weight) < 0) return place;
        ++place;
    }
    // Empty or all-zero weights end here.
    return 0;
}
