#pragma once
#include <optional>

#include "ui/kit/view.h"

struct ClipShow {
    std::optional<Point> at{};    // without one it stands in the middle of the screen
    Container* parent = nullptr;  // null: above all windows
    std::string_view endEvent = "playEnd";
};

// Shows a clip until it says that it is over, or has reached its last frame, and then calls. A missing clip ends at
// once. When the Life ends first, the clip goes and nobody is called.
//     playOnce(_round, {"TimeAction", "moneyTree"}, {500, 270}, [this] { start(); });
Ref<Clip> playOnce(Life&, Symbol, const ClipShow&, Call end = {});
inline Ref<Clip> playOnce(Life& life, Symbol symbol, Point at, Call end = {}) {
    return playOnce(life, symbol, ClipShow{.at = at}, std::move(end));
}
