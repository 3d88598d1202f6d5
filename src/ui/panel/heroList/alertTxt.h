#pragma once
#include "ui/panel/alert.h"

// A question with a title and one button; its cross declines.
struct AlertTxt {
    static void show(Lives about, std::string_view html, Call ok = {},
                     std::string_view title = "word_selectPanelLabel");
};
