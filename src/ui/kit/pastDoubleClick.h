#pragma once
#include "com/zolt/frame.h"
#include "ui/component/button.h"

// Rests as `off()` does, and at least until a double click is over. For a button beside a field in which each answer
// suggests all that he still holds: on a quick line the second half would spend that.
inline std::shared_ptr<void> offPastDoubleClick(Button& button) {
    constexpr double DOUBLE_CLICK = 400;
    const auto held = button.off();
    after(wholeRun(), DOUBLE_CLICK, [held] {});
    return held;
}
