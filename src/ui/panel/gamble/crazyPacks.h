#pragma once
#include <array>

#include "base/long.h"

// What the windows that sell the three crazy packs are opened with.
struct CrazyPacks {
    std::array<int, 3> purchasesLeft{};
    Long startTime, endTime;  // of the activity
    int activeLV = -1;        // for the tavern's: see opensTopTier()
};

// Whether the tavern's third tier is open: from that VIP level on, or with -1 by the player's own flag.
bool opensTopTier(int vipLevel);
void tellTopTierClosed(int vipLevel, std::string_view notice);  // "{0}" is the level
