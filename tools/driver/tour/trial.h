#pragma once
#include <bitset>
#include <functional>

#include "report.h"

class Driver;

// What a trial tells those that follow it.
struct Outcome {
    bool isOver = false;  // it came to its end
    bool hasAsked = false, hasChanged = false;
    int booked = 0;  // the request that has changed what the player owns
    size_t pixels = 0;
    static constexpr size_t BUTTONS = 256;
    std::bitset<BUTTONS> lost;  // buttons of the place that can't be pressed any more
    static constexpr size_t MARKS = 1 << 16;
    std::bitset<MARKS> shown;  // what the place tells, each mark by a number of its own
};

// Tries something in a copy of this process and turns the services back afterwards, so that the next trial begins at
// the very same state. Exceptions, crashes and endless loops go into the report.
Outcome trial(Driver&, const Report&, const std::function<void(Outcome&)>&);

bool holdsSocket();      // which copies of a process can't share: no trial begins then
void allowSeconds(int);  // of computing from now on; a trial that needs more is in an endless loop
