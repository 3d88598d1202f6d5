#pragma once
#include <cstdint>

// The result codes of the sample's error table that many features refuse with.
struct Refusal {
    enum : int32_t {
        FAILED = -1,
        NO_GOLD = -2,
        NO_SILVER = -3,
        NOT_OPEN = -4,
        LEVEL_TOO_LOW = -5,
        NO_ORDERS = -7,
        NO_MATERIAL = -8,  // or the currency that pay() found lacking
        TAKEN = -9,
        OVER = -10,
        HERO_BUSY = -12,
        NO_BOAT_TICKETS = -15,
        NO_ATTEMPTS = -16,
        TOO_WEAK = -17,
        NO_POINTS = -18,
        AT_LORDS_LEVEL = -19,
        ALL_PLACES_TAKEN = -20,
        HERO_WELL = -21,
        SOLD_OUT = -22,
        NO_TOWERS = -23,
        NOTHING_TO_RESET = -24,
        NO_EXPLOIT = -25,
        NOT_REACHED = -26,
        NO_EXPERIENCE = -27,
        HERO_LOCKED = -29,
        SAME_SOLDIERS = -30,
        NOT_COLLECTED = -31,
        FORGED = -32,
        NO_TURNS = -2800,
        NO_PACK = -2801,
        LOW_VIP = -2803,
        NO_MEMBER = -2804,
        NO_PLACE_FOR_HERO = -2805,
        HIGHEST_LEVEL = -11008,
        MUST_WAIT = -12001,
        NOT_NOW = -18252
    };
};
