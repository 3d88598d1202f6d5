#pragma once
#include "report.h"

class Driver;

// Takes the way while the line breaks for a moment, and compares the place a little later with how it otherwise shows.
void visitInterrupted(Driver&, const FeatureWay&, const Report&);
