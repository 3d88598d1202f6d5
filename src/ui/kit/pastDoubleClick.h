#pragma once
#include "com/zolt/frame.h"
#include "runtime/stage.h"
#include "ui/component/button.h"

// Rests as `off()` does, and at least until a double click is over: where an answer that comes at once makes the next
// press mean more than this one, as it is no longer free, or as all that he still holds stands in the field beside it.
inline std::shared_ptr<void> offPastDoubleClick(Button& button) {
    const auto held = button.off();
    after(wholeRun(), Stage::DOUBLE_CLICK, [held] {});
    return held;
}
