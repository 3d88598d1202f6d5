#pragma once
#include "runtime/text.h"
#include "ui/component/button.h"

// What the player has before him: the texts that show, and the buttons.

template <class T>
void collect(const Container& within, std::vector<T*>& found) {
    for (const auto& child : within.children()) {
        if (!child->visible) continue;
        if (auto* const one = dynamic_cast<T*>(child.get())) found.push_back(one);
        if (const auto* const inner = dynamic_cast<const Container*>(child.get())) collect(*inner, found);
    }
}
template <class T>
std::vector<T*> allOf(const Container& within) {
    std::vector<T*> found;
    collect(within, found);
    return found;
}

inline std::string textsOn(const Container& within) {  // from the bottom, joined by bars
    std::string all;
    for (const auto* field : allOf<TextField>(within))
        if (!field->text().empty()) all += (all.empty() ? "" : "|") + field->text();
    return all;
}

inline void press(const Container& within, uint32_t id) {  // the button of that id, however it looks
    for (auto* const button : allOf<Button>(within)) {
        if (button->id != id || !button->enable()) continue;
        button->clickCallback(*button);
        return;
    }
    throw std::logic_error("nothing to press");
}
