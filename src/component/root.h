#pragma once
#include <limits>
#include <string>

#include "runtime/display.h"
#include "ui/kit/shell.h"

// What the chat's window stands in, above the game.
class Root final : public Container {
public:
    static Root& instance() { return shell<Root>(); }

    std::string resurl;  // where pictures lie that name no place of their own

    static constexpr int ANY = std::numeric_limits<int32_t>::max();
    int stageWidth = ANY, stageHeight = ANY, maxWidth = ANY, maxHeight = ANY, minWidth = 0, minHeight = 0;
    void onResize();  // takes the screen's size within these limits, and the middle of what is wider
};
