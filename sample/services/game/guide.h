#pragma once
#include "../game.h"
#include "lord.h"

struct Tutorial {
    static constexpr const char* name = "tutorial";
    int32_t steps = Lord::GUIDE_STEPS;  // an order may add a lesson
    void fields(Fields& f) { f(steps); }
};

void towerLessonEnds(Visit&);  // a hero has got his tower: if the tutorial asked for it, its next step follows
