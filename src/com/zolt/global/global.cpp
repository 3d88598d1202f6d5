/*
 * Turns a delay into battle steps, at least one: at 24 frames a second, 130 ms are 3 frames and
 * give 2 steps, 260 ms are 6 and give 3.
 */
#include "com/zolt/global/global.h"

#include <algorithm>

int catchUpSteps(int64_t milliseconds) {
    const auto frames = static_cast<int>(static_cast<double>(milliseconds) * Global.frameRate * 0.001);
    const int steps = frames >= 4 ? frames / 2 : frames > 1 ? frames - 1 : frames;
    return std::max(steps, 1);
}
