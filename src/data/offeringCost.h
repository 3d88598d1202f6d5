#pragma once
#include "data/equip.h"

// What it takes to offer a piece up to that level; nothing: there is no such level.
inline std::vector<Prize> offeringCost(int level) {
    const auto* const tries = equipOfferingData().find(level);
    if (!tries || !tries->size()) return {};
    auto cost = (*tries->begin()).promptList;
    std::erase_if(cost, [](const Prize& one) { return one.itemId == 0; });
    return cost;
}
