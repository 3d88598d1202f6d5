#pragma once
#include "../game.h"
#include "lord.h"

struct Tutorial {
    static constexpr const char* name = "tutorial";
    int32_t steps = Lord::GUIDE_STEPS;  // an order may add a lesson
    void fields(Fields& f) { f(steps); }
};

// A hero has got his tower on that map: if the tutorial asked for it at home, its next step follows.
void towerLessonEnds(Visit&, int32_t map);
