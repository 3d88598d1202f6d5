#pragma once
#include "report.h"

class Driver;

// Takes the way, presses each control and compares the place with how it shows once it is opened again: what the server
// has changed must show at once.
void visitAgain(Driver&, const FeatureWay&, const Report&);
