/*
 * Builds short sounds from filtered noise, cries and single notes. hiss, voice and play each give
 * a Wave, together lays several over one another in time, and levelled comes last. It sets the
 * height of the whole, so the loudness of the parts counts only in relation to each other.
 */
#include "effects.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

struct Hiss {  // noise between two heights, which glide
    double seconds, from, to, hardness;
};
// Two memories, low and band, form a filter that lets the noise through around `hz`. The height
// glides by equal ratios: from 500 to 300 it is about 387 halfway. The sound dies away to
// exp(-hardness), .05 for 3, and its first 60 samples, not quite 2 ms, rise from 0 to avoid a
// click.
Wave hiss(const Hiss& how) {
    Wave wave(size_t(how.seconds * RATE));
    double low = 0, band = 0;
    for (size_t i = 0; i < wave.size(); ++i) {
        const double part = double(i) / double(wave.size()), hz = how.from * std::pow(how.to / how.from, part);
        // The filter is stable only while this step stays small enough; 4200 Hz gives about .8.
        const double step = 2 * std::sin(std::numbers::pi * hz / RATE);
        low += step * band;
        band += step * (noise() - low - .5 * band);
        wave[i] = float(band * std::exp(-part * how.hardness) * std::min(1., double(i) / 60));
    }
    return wave;
}

Wave voice(double from, double to, double seconds) {  // a cry that sinks
    Wave wave(size_t(seconds * RATE));
    double phase = 0;
    for (size_t i = 0; i < wave.size(); ++i) {
        const double part = double(i) / double(wave.size());
        // Summed up sample by sample because the pitch moves; the present pitch times the time
        // passed would give a wrong tone.
        phase += 2 * std::numbers::pi * from * std::pow(to / from, part) / RATE;
        double sum = 0;
        for (const auto& [overtone, share] : {std::pair{1, .5}, {2, .8}, {3, 1.}, {4, .6}, {6, .25}, {9, .15}})
            sum += share * std::sin(phase * overtone);
        // The root puts the loudest point at a quarter of the length, where sqrt(part) is .5: a
        // cry of .4 s swells for .1 s and sinks for .3 s.
        wave[i] = float((sum + .3 * noise()) * std::sin(std::numbers::pi * std::sqrt(part)) * .3);
    }
    return wave;
}

Wave together(std::initializer_list<std::pair<double, Wave>> parts) {  // each from its second on
    Wave all;
    for (const auto& [at, wave] : parts) {
        const auto begin = size_t(at * RATE);
        // Grows with silence and never shrinks: a hiss of .25 s and a drum of .7 s that starts at
        // .22 s make about .92 s.
        all.resize(std::max(all.size(), begin + wave.size()));
        for (size_t i = 0; i < wave.size(); ++i) all[begin + i] += wave[i];
    }
    return all;
}

Wave levelled(Wave wave, double peak) {
    float highest = 0;
    for (const float sample : wave) highest = std::max(highest, std::abs(sample));
    // With a highest sample of .8 and a peak of .4, each sample is halved. The wave needs a sample
    // other than 0, since the highest one divides.
    for (float& sample : wave) sample *= float(peak) / highest;
    return wave;
}

}  // namespace

// The 0 seconds given to play have no effect, as these instruments ring for a time of their own.
// noise() runs on from one sound to the next, so a new entry that uses it changes the samples of
// the noisy ones behind it.
std::map<std::string, Wave> effects() {
    constexpr double SOFT = .3, MANY = .4, CLEAR = .5, LOUD = .6;  // MANY: several may fall at once
    return {
        {"btnOver", levelled(play("block", 74, 0), SOFT)},  // at every press: it must not disturb
        {"closeDoor",
         levelled(together({{0, hiss({.25, 500, 300, 3})}, {.22, play("drum", 58, 0)}, {.34, play("block", 45, 0)}}),
                  CLEAR)},
        {"attack11", levelled(together({{0, hiss({.16, 900, 4200, 2})}, {.12, play("lute", 88, 0)}}), CLEAR)},
        {"attack21", levelled(together({{0, hiss({.22, 2600, 700, 3})}, {.14, play("tabor", 62, 0)}}), CLEAR)},
        {"attack31", levelled(together({{0, hiss({.45, 400, 3000, 2})}, {.1, play("bell", 79, 0)}}), CLEAR)},
        {"die1", levelled(voice(190, 95, .4), MANY)},
        {"die2", levelled(voice(150, 80, .5), MANY)},
        {"die3", levelled(together({{0, voice(230, 120, .3)}, {.2, play("drum", 62, 0)}}), MANY)},
        {"die4", levelled(together({{0, voice(110, 55, .6)}, {.4, play("drum", 55, 0)}}), MANY)},
        {"explode11", levelled(together({{0, hiss({.8, 900, 120, 6})}, {0, play("drum", 55, 0)}}), LOUD)},
        {"explode21", levelled(together({{0, hiss({1.3, 700, 60, 6})}, {0, play("drum", 48, 0)}}), LOUD)},
    };
}
