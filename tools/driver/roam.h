#pragma once
#include <cstdint>

class Driver;

// Plays without any sense for a while: presses, keys, drags and waits by chance, with trouble from the services in
// between. The same seed does the same. Throws when there is no way home afterwards.
void roam(Driver&, double minutes, uint32_t seed);

// A pupil of the tutorial, who does as he is told or something else, until it has reached that step and teaches nothing
// beside. Throws where it leads him no further, or has him pay twice.
void learn(Driver&, int step, uint32_t seed);
