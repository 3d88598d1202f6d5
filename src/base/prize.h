#pragma once
#include <cstdint>

// A thing given, taken or asked for: its kind, its template and the count.
struct Prize {
    // Kinds, as tables and messages number them; `EquipUtil::getBagItemVo` knows the table of each.
    static constexpr int32_t CURRENCY = 1, EQUIPMENT = 2, ITEM = 3, GIFT_BOX = 4, HERO_FRAGMENT = 5, BANNER = 6,
                             COLLECTION_ITEM = 7, HERO = 10, OTHER_EQUIPMENT = 15, JEWELRY = 17, ARTIFACT_STONE = 24,
                             GEM = 27;
    int32_t itemType = 0, itemId = 0, itemNum = 0;
    void fields(auto& f) { f(itemType, itemId, itemNum); }  // as messages carry it
    friend bool operator==(const Prize&, const Prize&) = default;
};
