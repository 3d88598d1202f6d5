#pragma once
#include "report.h"

class Driver;

// Rounds in which anything may be shown, as long as the client lives, answers and keeps its size.

// Takes the way and presses what is there, against each kind of extreme reply.
void visitWithExtremes(Driver&, const FeatureWay&, const Report&);

// Takes the way and plays on by chance.
void roamFrom(Driver&, const FeatureWay&, const Report&);
