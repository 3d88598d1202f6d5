/*
 * Leads the lord along a queue of stops that walk or fly fills and step uses up, a frame at a
 * time.
 */
#include "ui/units/lordWay.h"

#include <cmath>

#include "runtime/display.h"
#include "ui/map/mapManager.h"

void LordWay::walk(Point from, Point to) {
    const GridPoint start = Grid::cellAt(from), end = Grid::cellAt(to);
    const auto& grid = CurrentMap.grid;
    _stops.clear();
    for (const GridPoint cell : grid.hasBarrier(start, end) ? grid.findPath(start, end) : std::vector{end})
        _stops.push_back(goal = Grid::middle(cell));
}

bool LordWay::step(DisplayObject& lord, double speed) {
    if (_stops.empty()) return false;
    const Point way = _stops.front() - Point{lord.x, lord.y};
    const double length = std::hypot(way.x, way.y);
    // With 30 across, 40 down and a speed of 5, the length is 50 and he moves by 3 and 4.
    if (length >= speed) {
        lord.moveTo(Point{lord.x + way.x * speed / length, lord.y + way.y * speed / length});
        return true;
    }
    _stops.pop_front();
    return goesOn();
}
