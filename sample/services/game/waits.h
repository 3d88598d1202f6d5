#pragma once
#include "../game.h"

// A wait that gold ends at once, by the kind that the request names. The feature says where it keeps the moment at
// which the wait is over, in milliseconds.
struct EndsWait {
    EndsWait(int32_t kind, std::function<Long&(Player&)> readyAt);
};

int32_t secondsUntil(Long readyAt);  // 0: it is over
void prolong(Long& readyAt, int32_t seconds);
