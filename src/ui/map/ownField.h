#pragma once
#include "runtime/display.h"

// A scene that covers the battlefield with a map of its own, and so has to show what shots, skills and deaths leave.
class OwnField {
public:
    virtual Container& unitGround() = 0;
    virtual Container& effectLayer() = 0;
    virtual void struck(Point, double) {}  // a skill strikes so far around there: who is no monster is harmed here

protected:
    ~OwnField() = default;
};

OwnField* ownField();      // the current scene; null: it is none
Container& shownGround();  // its ground, or the battlefield's
