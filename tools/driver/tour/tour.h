#pragma once
#include "script.h"

class Driver;

// The steps `tour`, `look` and each further round that tour.cpp lists: FOLDER, then names of features or ways. Further
// drivers, each with services of its own, play the same script up to here and share the ways. Throws the list of all
// faults that no way excuses.
void tour(Driver&, const Step&);
bool isTour(const Step&);
