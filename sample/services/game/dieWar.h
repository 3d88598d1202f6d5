#pragma once
#include <algorithm>
#include <vector>

#include "net/wire/message.h"

// How far a character has come in the copy areas, and his run through one of them.
struct CopyAreas {
    static constexpr const char* name = "copyAreas";
    static constexpr int32_t FIRST = 10001, WAVES = 10, BLOOD = 15;  // the waves of all areas are counted on

    struct Area {
        int32_t mapId = 0, reached = 0;  // its farthest wave; 0: none
        void fields(Fields& f) { f(mapId, reached); }
    };
    std::vector<Area> areas{{FIRST, 0}, {FIRST + 1, 0}};
    static constexpr int32_t ORDERS = 3;  // of each day
    int32_t orders = ORDERS;
    int32_t current = FIRST, wave = 0, blood = BLOOD, day = 0;

    Area& area() { return *std::ranges::find(areas, current, &Area::mapId); }
    int32_t firstWave() const { return (current - FIRST) * WAVES + 1; }
    int32_t lastWave() const { return firstWave() + WAVES - 1; }
    void fields(Fields& f) { f(areas, orders, current, wave, blood, day); }
};
