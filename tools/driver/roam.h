#pragma once
#include <cstdint>

class Driver;

// Plays without any sense for a while: presses, keys, drags and waits by chance, with trouble from the services in
// between. The same seed does the same. Throws when there is no way home afterwards.
void roam(Driver&, double minutes, uint32_t seed);
