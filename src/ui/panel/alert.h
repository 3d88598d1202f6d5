#pragma once
#include <string_view>

#include "base/lives.h"
#include "globals/localCacheData.h"

// Questions above everything else. The answer's call runs first, then the dialog closes: a second question from within
// that call needs another dialog. Shown again while it is open, a dialog drops its earlier question. It closes by
// itself when what it speaks of is over.
//     Alert::show(shown, "Bạn muốn bán?", {.ok = [this] { sell(); }});
//     Alert::show(wholeRun(), "Đã bán", {.buttons = 1});
struct Answers {
    Call ok{}, cancel{};
    int buttons = 2;            // 1: OK alone
    std::string_view okWord{};  // one of the dialog's words; others leave the button bare
    std::string_view cancelWord{};
};

struct Alert {  // the brown one
    static void show(Lives about, std::string_view html, Answers = {});
    static bool isOpened();
};
struct AlertNew {  // the one on paper
    static void show(Lives about, std::string_view html, Answers = {});
};
struct ConfirmPanelNew {  // on paper, with a tick that switches the question off
    static void show(Lives about, ConfirmFlag&, std::string_view html, Answers = {});
};
