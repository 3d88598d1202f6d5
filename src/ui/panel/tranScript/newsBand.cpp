/*
 * Shows lines of news by two text groups that take turns, so one can leave while the other enters.
 */
#include "ui/panel/tranScript/newsBand.h"

#include "ui/kit/sequence.h"

namespace {
constexpr double BELOW = 40, ABOVE = -80;
}

NewsBand::NewsBand() {
    mask = Box{0, 0, 300, 38};
    for (auto& group : _groups) group = put(make<TextIconGroup>(2, 300, 19), {0, BELOW});
}

void NewsBand::show(std::vector<std::string> html) {
    // Ended first, or the old sequence would go on and take lines from the new list.
    _run.end();
    _pending = std::move(html);
    for (const auto& group : _groups) group->clear();
    rise();
}

void NewsBand::rise() {
    constexpr double SLIDE = 5, REST = 4000;
    if (_pending.empty()) return;
    const auto group = _groups[_last = 1 - _last];
    // An odd last line comes alone: three lines make 2, then 1.
    const auto two = _pending.begin() + std::min<std::ptrdiff_t>(2, std::ssize(_pending));
    group->updata({_pending.begin(), two});
    _pending.erase(_pending.begin(), two);
    group->y = BELOW;
    play(_run, {moving(*group, SLIDE, {.y = 0, .ease = ease::linear}), waiting(REST), [this] { rise(); },
                moving(*group, SLIDE, {.y = ABOVE, .ease = ease::linear})});
}
