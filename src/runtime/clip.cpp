#include "runtime/clip.h"

void ClipClock::tick() {}
size_t ClipClock::living() { return 0; }
