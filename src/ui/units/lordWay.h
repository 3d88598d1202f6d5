#pragma once
#include <deque>

#include "base/point.h"

class DisplayObject;

// Where the lord is going: along the free cells of the map, or through the air.
class LordWay {
public:
    void walk(Point from, Point to);  // around what stands in the way; no way: it stays
    void fly(Point to) { _stops = {goal = to}; }
    void stop() { _stops.clear(); }

    bool goesOn() const { return !_stops.empty(); }
    bool leadsRightFrom(double x) const { return goesOn() && _stops.front().x > x; }
    bool step(DisplayObject&, double speed);  // one frame; false: it has arrived, less than a step from the goal

    Point goal;

private:
    std::deque<Point> _stops;
};
