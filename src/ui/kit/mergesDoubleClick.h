#pragma once
#include "runtime/stage.h"
#include "ui/kit/cooldown.h"

// What a cell of a list does at once when it is clicked: by the second half of a double click another thing may lie in
// it.
template <class Press>
auto mergesDoubleClick(Press press) {
    return [press = std::move(press), rest = Cooldown(Stage::DOUBLE_CLICK)](auto&... cell) mutable {
        if (!rest.isOver()) return;
        rest.start();
        press(cell...);
    };
}
