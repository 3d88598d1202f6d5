/*
 * Sums notes into two channels that close into a loop, adds a hall and sets the loudness. Notes
 * come first, then echo, which needs them all, then level, which measures the result. Positions
 * are taken modulo the length, so it must not be 0.
 */
#include "mix.h"

#include <algorithm>
#include <cmath>
#include <numbers>

void Mix::add(const Wave& wave, double at, double place, double strength) {
    // The squares of the shares add up to strength squared, so a note is equally strong at any
    // place: .5 gives .71 to both sides, .3 gives .89 left and .45 right.
    const double angle = place * std::numbers::pi / 2, shares[]{strength * std::cos(angle), strength * std::sin(angle)};
    for (size_t side = 0; side < sides.size(); ++side)
        for (size_t i = 0; i < wave.size(); ++i)
            sides[side][(size_t(at * RATE) + i) % sides[side].size()] += wave[i] * float(shares[side]);
}

void Mix::echo(double strength) {
    constexpr std::array<std::array<int, 4>, 2> WALLS{{{1187, 1483, 1709, 1997}, {1231, 1433, 1777, 1931}}};  // samples
    constexpr float KEPT = .82f, DULL = .4f;
    for (size_t side = 0; side < sides.size(); ++side) {
        Wave& dry = sides[side];
        // Kept apart, because dry is read again for each wall and must not hold echo yet.
        Wave wet(dry.size());
        for (const int wall : WALLS[side]) {
            Wave way(static_cast<size_t>(wall));
            float dull = 0;
            for (size_t i = 0; i < 2 * dry.size(); ++i) {  // the second time with what still sounds from the first
                float& back = way[i % way.size()];
                dull += (back - dull) * (1 - DULL);
                if (i >= dry.size()) wet[i - dry.size()] += back;
                back = dry[i % dry.size()] + dull * KEPT;
            }
        }
        for (size_t i = 0; i < dry.size(); ++i) dry[i] += wet[i] * float(strength) / 4;
    }
}

void Mix::level(double loudness, double peak) {
    double power = 0;
    for (const Wave& side : sides)
        for (const float sample : side) power += double(sample) * sample;
    // The small addend keeps silence from dividing by 0. tanh hardly touches quiet samples and
    // bends loud ones: with a peak of .5, .1 becomes .099 and 1 becomes .48.
    const double factor = loudness / std::sqrt(power / double(2 * sides[0].size()) + 1e-12);
    for (Wave& side : sides)
        for (float& sample : side) sample = float(peak * std::tanh(sample * factor / peak));
}
