#pragma once
#include <string>

class Driver;

// Takes all ways into windows again and again in this one process. Prints what opening each costs, at first once its
// packages are loaded, then once its pictures have been let go, and how much memory is in use after each round.
void measure(Driver&);

// Plays for an hour: home, waves, and the same twenty windows. Prints the memory in use every ten minutes.
void measureHour(Driver&);

void printTimeSinceStart(const std::string& what);  // by the machine's own clock
