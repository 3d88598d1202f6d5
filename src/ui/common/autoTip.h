#pragma once
#include <string_view>

#include "ui/kit/playOnce.h"

struct Rise {
    Point at{350, 300};  // its horizontal middle and its top
    double by = -80;
};

// Short messages and effects that need no window.
class AutoTip {
public:
    // The notices of successes and refusals, in the middle of the screen one after the other.
    static void addItem(std::string_view text, Container* parent = nullptr);
    static void claimed();  // the usual one: what he took is his

    static void alert(std::string_view html, std::string_view align = "center", double delay = 1500);  // at once

    // Numbers and texts that rise and fade, over units for the most part.
    static void alertRise(std::string_view html, uint32_t color, Container& parent, const Rise& = {});
    static void alertBlood(std::string_view html, Container& parent, const Rise& = {});     // red
    static void alertBaoBlood(std::string_view html, Container& parent, const Rise& = {});  // yellow
    static void alertGetEquip(std::string_view html, uint32_t color, Container& parent, double rise = -80);

    // A clip that plays once and that a battle's end clears away. See playOnce() for those of windows and scenes.
    static Ref<Clip> addMc(Symbol, const ClipShow& = {}, Call end = {}, bool modal = false);
    static void clearAllMc(bool runCallbacks = false);
};
