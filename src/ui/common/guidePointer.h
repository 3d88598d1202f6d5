#pragma once
#include "runtime/display.h"

// An arrow and a circle that point at a part of the screen. The pointer goes through them.
class GuidePointer final : public Container {
public:
    GuidePointer();
    enum Side { ABOVE = 1, RIGHT, BELOW, LEFT };                    // where the arrow stands
    void pointAt(const Box& target, int side, bool slide = false);  // another side shows nothing
    Point circle() const { return _circle->toStage()(Point{}); }
    void hide() { visible = false; }

private:
    const Ref<Container> _arrow = make<Container>();
    const Ref<Shape> _head = make<Shape>(), _circle = make<Shape>();
    Life _shown;
};
