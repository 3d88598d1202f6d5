#pragma once
#include <cstdint>

// A thing given, taken or asked for: its kind, its template and the count.
struct Prize {
    static constexpr int32_t GIFT_BOX = 4;
    int32_t itemType = 0, itemId = 0, itemNum = 0;
    void fields(auto& f) { f(itemType, itemId, itemNum); }  // as messages carry it
    friend bool operator==(const Prize&, const Prize&) = default;
};
