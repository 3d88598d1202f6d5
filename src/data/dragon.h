#pragma once
#include "data/table.h"

// A level of the dragon point that the lord buys with exploit. Its values are totals, not what the level adds.
struct DragonTemplateData {
    struct Added {
        int type = 0;  // 1 attack, 2 speed, 3 range, 4 hp
        int num = 0;
    };
    int id = 0, exploit = 0;
    int attack = 0, speed = 0, range = 0, hp = 0;
    std::array<int, 4> oriItem{};  // the same four of the level before

    std::vector<Added> addedData() const;
};
const std::vector<DragonTemplateData>& dragonData();  // level n at n - 1
