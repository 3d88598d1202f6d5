#pragma once
#include <vector>

#include "net/message/specialCopy.h"

// A character's special copies: how many he may still play today, and the items that their skills cost.
struct SpecialCopies {
    static constexpr const char* name = "specialCopies";
    static constexpr int32_t MOST = 3;
    static std::vector<GC_SpecialCopyStartMessage::Tool> toolsOfADay() { return {{15, 2}, {16, 5}, {17, 1}}; }
    static bool isCopy(int32_t mapId) { return mapId / 1000 == 30; }

    int32_t left = MOST, battle = 0;
    std::vector<GC_SpecialCopyStartMessage::Tool> tools = toolsOfADay();
    int32_t day = 0;
    void fields(Fields& f) { f(left, battle, tools, day); }
};
