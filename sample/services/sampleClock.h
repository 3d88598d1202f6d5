#pragma once
#include <cstdint>

// The services' clock is the one behind epochMilliseconds(): the machine's until a driver tells its own time, and ahead
// of either by what the orders `days`, `hours` and `minutes` have added.
namespace SampleClock {

void follow(int64_t epoch);
bool isDriven();

}  // namespace SampleClock
