#pragma once
#include "report.h"

class Driver;

// Takes the way as a player without patience: answers take 1 to 2 seconds, and he presses everything twice meanwhile,
// agrees to every question, closes the window and opens it again. Then all must be as it is after a reload.
void visitImpatiently(Driver&, const FeatureWay&, const Report&);
