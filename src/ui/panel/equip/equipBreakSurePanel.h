#pragma once
#include "base/prize.h"
#include "ui/panel/alert.h"

// Asks before something is destroyed or spent. Most kinds have a tick, after which they act at once.
struct EquipBreakSurePanel {
    enum Kind {
        MELT_STARRED = 1,
        MELT_GOD,
        BREAK_UP,  // shows prizes
        EXTRACT_EQUIP,
        EXTRACT_HERO,
        BREAK_UP_MANY,  // shows prizes, each so many times
        EXTRACT_STONE,
        MELT_JEWELRY,
        EXTRACT_EQUIPS,
        COLLECTION_STONE,
        EXTRACT_ALL_JEWELRY,
        EXTRACT_FRAGMENT
    };
    static void ask(Lives about, int kind, std::string_view html, Call ok, const std::vector<Prize>& prizes = {},
                    int times = 0);
};
