/*
 * Keeps the cells on which the lord can walk and answers questions about ways between them.
 * upMapData() replaces the cells when a map is laid out; hasBarrier() then tests the straight
 * line, and findPath() searches for a way round in steps to the four neighbours.
 */
#include "ui/map/grid.h"

#include <cmath>
#include <deque>
#include <map>

#include "base/drawing.h"
#include "com/zolt/global/global.h"
#include "globals/constObject.h"

void Grid::upMapData(std::string_view walkingPath) {
    _listed = gridPoints(walkingPath);
    // The list serves to pick a starting cell, the set to look cells up.
    _free = {_listed.begin(), _listed.end()};
}

GridPoint Grid::cellAt(Point at) {
    return {static_cast<int>(at.x / ConstObject.unitWidth()), static_cast<int>(at.y / ConstObject.unitHeight)};
}
Point Grid::middle(GridPoint cell) {
    return {(cell.x + 0.5) * ConstObject.unitWidth(), (cell.y + 0.5) * ConstObject.unitHeight};
}

bool Grid::hasBarrier(GridPoint from, GridPoint to) const {
    if (_free.empty()) return false;  // the table does not say: he goes where he is sent
    // Every cell that the line touches: half a cell at a time passes over none.
    const int steps = 2 * std::max(std::abs(to.x - from.x), std::abs(to.y - from.y));
    // Counting from 1 leaves the starting cell untested. From {0, 0} to {2, 1} there are 4 steps,
    // which test {1, 0}, {1, 1} and {2, 1} twice. If both ends are the same there are no steps, so
    // nothing is divided by zero.
    for (int i = 1; i <= steps; ++i) {
        const double part = double(i) / steps;
        const GridPoint cell{static_cast<int>(std::lround(from.x + part * (to.x - from.x))),
                             static_cast<int>(std::lround(from.y + part * (to.y - from.y)))};
        if (!_free.contains(cell)) return true;
    }
    return false;
}

std::vector<GridPoint> Grid::findPath(GridPoint from, GridPoint to) const {
    // Only the goal has to be free; the start may be a cell that is not.
    if (!_free.contains(to)) return {};
    // The start is its own predecessor, which marks it as visited. If it is also the goal, the
    // search ends at once with a path of one cell.
    std::map<GridPoint, GridPoint> cameFrom{{from, from}};
    std::deque<GridPoint> open{from};  // all steps cost the same, so the first way found is the shortest
    while (!open.empty() && !cameFrom.contains(to)) {
        const GridPoint cell = open.front();
        open.pop_front();
        // try_emplace fails for a cell already reached, so each one is queued once and keeps its
        // first predecessor.
        for (const GridPoint next : {GridPoint{cell.x + 1, cell.y}, GridPoint{cell.x - 1, cell.y},
                                     GridPoint{cell.x, cell.y + 1}, GridPoint{cell.x, cell.y - 1}})
            if (_free.contains(next) && cameFrom.try_emplace(next, cell).second) open.push_back(next);
    }
    if (!cameFrom.contains(to)) return {};
    // The predecessors lead from the goal back to the start, hence the reversal.
    std::vector<GridPoint> path{to};
    while (path.back() != from) path.push_back(cameFrom[path.back()]);
    std::ranges::reverse(path);
    return path;
}

GridPoint Grid::getStartPoint() const {
    // Without a list, the cell in the middle of the screen serves.
    return _listed.empty() ? cellAt({Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0}) : anyOf(_listed);
}
