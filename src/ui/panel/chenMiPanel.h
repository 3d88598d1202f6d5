#pragma once
#include <string_view>

// Tells of the limit on play time, above everything else.
struct ChenMiPanel {
    static void show(std::string_view text, bool clickEnable = true, std::string_view title = "温馨提示");
};
