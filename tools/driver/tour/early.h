#pragma once
#include "report.h"

class Driver;

// Opens the place of a way while answers are slow, and presses what is there before the first of them has come.
void visitEarly(Driver&, const FeatureWay&, const Report&);
