#pragma once

// What a piece of equipment is worn as: gear has the positions from 1 on, and these are apart.
struct GearPosition {
    enum : int { ORNAMENT = 5, HORSE = 7, UNIVERSAL, SEAL };
};
