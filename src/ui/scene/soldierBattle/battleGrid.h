#pragma once
#include "runtime/geometry.h"

// Where the soldiers stand: each side has two columns of three, its slots 0 to 2 in front.
struct BattleGrid {
    static constexpr int ROWS = 3;
    double cellWidth = 188, cellHeight = 83;

    static int rowOf(int slot) { return (slot % ROWS + ROWS) % ROWS; }
    Point feet(Point middle, bool isLeft, int slot) const {
        const double fromMiddle =
            cellWidth * (slot < ROWS ? 0.6 : 1.5) + 30 * rowOf(slot);  // the nearer rows are wider
        return middle + Point{isLeft ? -fromMiddle : fromMiddle, cellHeight * (rowOf(slot) - 1)};
    }
};
