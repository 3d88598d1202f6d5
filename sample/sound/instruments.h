#pragma once
#include <string>
#include <vector>

// One channel, from -1 to 1.
using Wave = std::vector<float>;
constexpr int RATE = 32'000;  // samples to a second

// Strings, winds and drums, each by a short rule of how it swings. `pitch` as keyboards count, 69 is 440 Hz.
Wave play(const std::string& instrument, double pitch, double seconds);  // throws for one that nobody knows

double hertz(double pitch);
double noise();  // from -1 to 1, the same at each run
