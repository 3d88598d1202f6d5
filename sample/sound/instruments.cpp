/*
 * Computes notes sample by sample. play looks up the instrument in a table, whose entry shifts the
 * pitch, sets the constants and calls one of the makers; then play applies the entry's loudness.
 * The makers go through shaped, except string, which feeds on its own earlier samples. noise() is
 * one sequence for the whole program, so the order of calls decides the exact samples.
 */
#include "instruments.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <numbers>
#include <random>
#include <stdexcept>

namespace {

constexpr double TURN = 2 * std::numbers::pi;

// Calls `at` once for each sample, in order of time, and is done with it on return. The makers
// rely on this, for their lambdas carry phase and noise from sample to sample in locals held by
// reference.
Wave shaped(double seconds, const std::function<double(double)>& at) {
    Wave wave(size_t(seconds * RATE));
    for (size_t i = 0; i < wave.size(); ++i) wave[i] = float(at(double(i) / RATE));
    return wave;
}

// A string that is plucked repeats a burst of noise, each time a little softer.
Wave string(double pitch, double ring, double brightness) {
    // At pitch 69 a period is 72.73 samples; less .5 that leaves a whole of 72 and a part of .23.
    // The samples read in the second loop lie 74, 73 and 72 back and weigh .11, .5 and .39, which
    // is 72.73 back on average, so the string is in tune between whole samples.
    const double period = RATE / hertz(pitch) - .5;  // softening takes half a sample
    const auto whole = size_t(period);
    // `keep` is the loss of one period, chosen so that after `ring` seconds a thousandth is left.
    const double part = period - double(whole), keep = std::pow(.001, 1 / (ring * hertz(pitch)));
    Wave wave(size_t(ring * RATE));
    double soft = 0;
    // The burst is as long as the farthest look back in the next loop, and `ring` must last longer
    // than it. A brightness of 1 would leave the noise raw; less makes it duller.
    for (size_t i = 0; i < whole + 2; ++i) wave[i] = float(soft += (noise() - soft) * brightness);
    for (size_t i = whole + 2; i < wave.size(); ++i) {
        const float* const before = &wave[i - whole - 2];
        wave[i] = float(keep / 2 * (part * before[0] + before[1] + (1 - part) * before[2]));
    }
    // The last fifth sinks to exactly 0, so that the end doesn't click.
    const size_t fade = wave.size() / 5;
    for (size_t i = 0; i < fade; ++i) wave[wave.size() - 1 - i] *= float(i) / float(fade);
    return wave;
}

// Breath that finds its tone, and trembles when it is held.
Wave flute(double pitch, double seconds) {
    const double hz = hertz(pitch);
    double phase = 0, breath = 0;
    return shaped(seconds + .15, [&, seconds](double t) {
        // Rises within .07 s and sinks during the .15 s that are added behind the note.
        const double swell = std::min(1., t / .07) * std::clamp((seconds + .15 - t) / .15, 0., 1.);
        // Starts at .3 s and is full at .8 s, so short notes stay straight.
        const double trembling = std::clamp((t - .3) / .5, 0., 1.) * .005 * std::sin(TURN * 5.2 * t);
        // Begins 1.2 % flat, near 434.7 Hz for a tone of 440, and has all but reached its pitch
        // after a tenth of a second.
        phase += TURN * hz * (1 + trembling - .012 * std::exp(-t * 40)) / RATE;
        breath += (noise() - breath) * .25;
        return swell * (.7 * std::sin(phase) + .18 * std::sin(2 * phase) + .07 * std::sin(3 * phase) + .05 * breath);
    });
}

// A bowed string: many overtones, the high ones weak.
Wave fiddle(double pitch, double seconds) {
    const double hz = hertz(pitch);
    double phase = 0;
    return shaped(seconds + .12, [&, seconds](double t) {
        const double swell = std::min(1., t / .1) * std::clamp((seconds + .12 - t) / .12, 0., 1.);
        phase += TURN * hz * (1 + std::min(1., t * 2) * .006 * std::sin(TURN * 5.6 * t)) / RATE;
        double sum = 0;
        // Overtones stop below a third of the rate, since from half the rate on they would fold
        // back as false tones. At pitch 100, 2637 Hz, four are left.
        for (int i = 1; i <= 7 && hz * i < RATE / 3.; ++i) sum += std::sin(phase * i) / (i * (1 + i * .35));
        return swell * .6 * sum;
    });
}

// A skin falls in tone as it calms down.
Wave drum(double hz, double ring, double slap) {
    double phase = 0, soft = 0;
    return shaped(ring, [&, hz, ring, slap](double t) {
        // Begins at 1.8 times the tone and is about 2 % above it after .1 s.
        phase += TURN * hz * (1 + .8 * std::exp(-t * 35)) / RATE;
        soft += (noise() - soft) * .3;
        return std::sin(phase) * std::exp(-t * 5 / ring) + slap * soft * std::exp(-t * 60);
    });
}

// The parts above the first aren't whole multiples of it, which makes the sound metallic; the
// higher they are, the weaker they start and the sooner they fade. The first 5 ms rise from 0.
Wave metal(double hz, double ring) {
    return shaped(ring, [hz, ring](double t) {
        double sum = 0;
        for (const double part : {1., 1.51, 2.03, 2.74, 3.76, 5.13})
            sum += std::sin(TURN * hz * part * t) * std::exp(-t * (3 + part) / ring) / (1 + part);
        return sum * std::min(1., t * 200);
    });
}

// After .12 s little more than a thousandth is left, so the end needs no fade.
Wave wood(double hz) {
    return shaped(.12, [hz](double t) {
        return (std::sin(TURN * hz * t) + .4 * std::sin(TURN * hz * 2.7 * t)) * std::exp(-t * 55) * .6;
    });
}

struct Instrument {
    double loudness;
    std::function<Wave(double pitch, double seconds)> play;
};
// A shift of 12 is an octave. Entries that ignore the seconds ring equally long for any note.
// Static objects of other files must not call play, as this table may not be built yet.
const std::map<std::string, Instrument> instruments{
    {"zither", {.8, [](double pitch, double) { return string(pitch, 2.6, .45); }}},
    {"lute", {.7, [](double pitch, double) { return string(pitch, .9, .8); }}},
    {"bass", {1, [](double pitch, double) { return string(pitch - 12, 2.2, .2); }}},
    {"flute", {.3, flute}},
    {"fiddle", {.3, fiddle}},
    {"drum", {.9, [](double pitch, double) { return drum(hertz(pitch - 24), .7, .25); }}},
    {"tabor", {.4, [](double pitch, double) { return drum(hertz(pitch - 8), .2, .6); }}},
    {"gong", {.5, [](double pitch, double) { return metal(hertz(pitch - 12), 4); }}},
    {"bell", {.3, [](double pitch, double) { return metal(hertz(pitch + 12), 1.8); }}},
    {"block", {.25, [](double pitch, double) { return wood(hertz(pitch + 12)); }}},
};

}  // namespace

// Twelve steps double the frequency: 81 gives 880 Hz, 57 gives 220. Fractions of a step work too.
double hertz(double pitch) { return 440 * std::exp2((pitch - 69) / 12); }

double noise() {
    static std::minstd_rand chance;
    return double(chance()) / double(std::minstd_rand::max()) * 2 - 1;
}

Wave play(const std::string& instrument, double pitch, double seconds) {
    const auto found = instruments.find(instrument);
    if (found == instruments.end()) throw std::runtime_error("nobody plays the " + instrument);
    Wave wave = found->second.play(pitch, seconds);
    for (float& sample : wave) sample *= float(found->second.loudness);
    return wave;
}
