#pragma once
#include "base/long.h"

// What a boss lets fall at a hit. The player has to pick it up while it lies there.
struct BossDrop {
    Long id{};
    int32_t code = 0;
    void fields(auto& f) { f(id, code); }
};
