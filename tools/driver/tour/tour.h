#pragma once
#include "script.h"

class Driver;

enum class Rounds { look, all, extremes, chances, impatient, reopened, interrupted };

// The steps `look`, `tour`, `extremes`, `chances`, `impatient`, `reopened` and `interrupted`: FOLDER, then names of
// features or ways. Further drivers, each with services of its own, play the same script up to here and share the ways.
// Throws the list of all faults that no way excuses.
void tour(Driver&, const Step&, Rounds);
bool isTour(const Step&);
