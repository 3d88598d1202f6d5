#pragma once

class Driver;

// Takes all ways into windows again and again in this one process. Prints what the first opening of each has cost, and
// how much memory is in use after each round.
void measure(Driver&);
