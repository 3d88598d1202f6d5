#pragma once
#include <cstdint>
#include <vector>

// The logged-in player.
struct UserDataState {
    // From the tables.
    std::vector<int32_t> gambleLvs;  // gambling level by VIP level
    int32_t activity3DayTotal = 0;
};
inline UserDataState UserData;
