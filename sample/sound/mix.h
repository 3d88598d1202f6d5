#pragma once
#include <array>

#include "instruments.h"

// Both channels of a track. What sounds on beyond its end is heard at its beginning, so that it can be repeated.
class Mix {
public:
    explicit Mix(double seconds) : sides{Wave(size_t(seconds * RATE)), Wave(size_t(seconds * RATE))} {}

    void add(const Wave&, double at, double place, double strength);  // from the left, 0, to the right, 1
    void echo(double strength);                                       // of a hall
    void level(double loudness, double peak);  // as loud as the others, and nothing beyond the peak

    std::array<Wave, 2> sides;
};
