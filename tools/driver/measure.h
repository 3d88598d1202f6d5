#pragma once
#include <string>

class Driver;

// Takes all ways into windows again and again in this one process. Prints what the first opening of each costs once its
// packages are loaded, and how much memory is in use after each round.
void measure(Driver&);

void printTimeSinceStart(const std::string& what);  // by the machine's own clock
