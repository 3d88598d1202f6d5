#pragma once
#include <string_view>

#include "runtime/display.h"

// Texts that show beside the pointer while it is over something, and on phones while a finger presses it.
class TooltipManager {
public:
    // One for each object; a later one replaces it, "" takes it off. Width 0 fits the text, another one wraps it.
    static void addTooltip(DisplayObject& target, std::string_view html, double width = 0);
    static void addComplexTooltip(DisplayObject& target, const Ref<DisplayObject>& view);  // one that draws itself
    static void removeTooltip(const DisplayObject& target);

    static void showTipHtml(DisplayObject& owner, std::string_view html, double width = 0);  // at once
    static void closeTip();
};
