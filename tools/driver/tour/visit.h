#pragma once
#include <string>

#include "report.h"

class Driver;

// Takes one way and looks at where it leads. In all rounds it also presses what is there, closes it in the middle,
// goes home, and does the same against services that refuse and that cut their replies. The driver stays as it was.
void visit(Driver&, const FeatureWay&, const Report&, const std::string& picture, bool allRounds);
