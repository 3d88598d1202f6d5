#pragma once
#include "ui/kit/rewardRow.h"

// For rewards in small cells, which have no room for a name.
inline void withoutNames(RewardRow& row) {
    for (const auto& cell : row.cells) {
        cell->nameTextField()->visible = false;
        cell->numTxt()->y = 35;
    }
}
