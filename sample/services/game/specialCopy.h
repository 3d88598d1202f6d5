#pragma once
#include <vector>

#include "net/message/specialCopy.h"

// A character's special copies, and how many he may still play today.
struct SpecialCopies {
    static constexpr const char* name = "specialCopies";
    static constexpr int32_t MOST = 3;
    static bool isCopy(int32_t mapId) { return mapId / 1000 == 30; }

    int32_t left = MOST, battle = 0, day = 0;
    void fields(Fields& f) { f(left, battle, day); }
};
