#pragma once

// The player's guild.
struct UnionDataState {
    bool redIsOpen = false;  // its red packets
    int isRed = 0;           // 1: a member is being chosen for one
};
inline UnionDataState UnionData;
