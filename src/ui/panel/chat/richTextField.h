#pragma once
#include "com/zolt/views/component/scrollContainer.h"

// Lines of markup beneath each other, the newest in view. The others are dragged back into it.
class RichTextField final : public ScrollContainer {
public:
    RichTextField(double width, double height) : ScrollContainer(width, height) {}
    void update(const std::vector<std::string>& lines);  // oldest first
};
