#pragma once
#include "base/clock.h"

// Keeps a press or a question from coming again too soon.
class Cooldown {
public:
    explicit Cooldown(double milliseconds) : _length(milliseconds) {}
    bool isOver() const { return clockMilliseconds() >= _end; }
    void start() { _end = clockMilliseconds() + _length; }
    void reset() { _end = 0; }

private:
    const double _length;
    double _end = 0;
};
