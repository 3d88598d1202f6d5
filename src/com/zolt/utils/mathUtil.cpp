#include "com/zolt/utils/mathUtil.h"

#include <cmath>
#include <cstdlib>
#include <numbers>

double MathUtil::distance(double x1, double y1, double x2, double y2) { return std::hypot(x1 - x2, y1 - y2); }

double MathUtil::towards(double from, double to, double by) {
    constexpr double ROUNDING = 1e-6;  // what a goal may be missed by would keep the walker turning around there
    if (std::abs(to - from) <= by + ROUNDING) return to;
    return from + (to > from ? by : -by);
}

MathUtil::Control MathUtil::getControlXY(int x1, int y1, int x2, int y2) {
    const double across = std::abs(double(x1) - x2);
    if (y2 >= y1) {
        constexpr double LEAST_RISE = 120, NEAR = 50;
        const double x = across < NEAR ? x2 : x1 + (double(x2) - x1) * .5;
        return {static_cast<int>(x), static_cast<int>(y1 - (LEAST_RISE + across / 500 * 100))};
    }
    // Up: over the middle of the way, and straight above the start where that rises by more than 45 degrees.
    constexpr double QUARTER = std::numbers::pi / 4;
    const double rise = std::atan2(double(y1) - y2, across);
    const double lift = rise > QUARTER ? 2 * QUARTER - rise : QUARTER;
    const double reach = distance(x1, y1, x2, y2) / (2 * std::cos(lift));
    const double turn = x2 < x1 ? std::numbers::pi - (lift + rise) : lift + rise;
    return {static_cast<int>(x1 + reach * std::cos(turn)), static_cast<int>(y1 - reach * std::sin(turn))};
}
