#pragma once
#include <set>
#include <string_view>

#include "base/point.h"
#include "data/map.h"

// Where the lord can walk on the current map, in cells half as wide as a build cell.
class Grid {
public:
    void upMapData(std::string_view walkingPath);  // the cells that are free, "3,7|4,7"
    bool isGridCom() const { return !_free.empty(); }

    bool hasBarrier(GridPoint from, GridPoint to) const;                  // on the straight way
    std::vector<GridPoint> findPath(GridPoint from, GridPoint to) const;  // both included; empty: there is none
    GridPoint getStartPoint() const;                                      // where a walker comes in

    static GridPoint cellAt(Point);
    static Point middle(GridPoint);

private:
    std::vector<GridPoint> _listed;
    std::set<GridPoint> _free;
};
