#pragma once
#include <memory>
#include <string>
#include <vector>

#include "application.h"
#include "base/clock.h"
#include "script.h"

// Runs the whole client without a window on a clock of its own: 24 frames to a second, as fast as the machine allows.
// While an answer is on its way the clock stands still, so the same script gives the same pictures.
class Driver {
public:
    Driver(Application::Screen, const ManualClock&& clock);
    ~Driver();

    void run(const Step&);  // throws what did not hold
    int64_t epoch() const { return _clock.epoch(); }

private:
    void frame();
    void wait(double milliseconds);
    void settle();  // until nothing is out
    void until(const Step&);
    bool holds(const Step&) const;
    void click(Point, int times = 1);
    Point place(const Step&, size_t index = 0) const;  // two numbers, or a text that stands on the screen
    void drag(Point from, Point to);
    void shot(const std::string& file);
    std::string state() const;

    ManualClock _clock;
    Application _application;
};
