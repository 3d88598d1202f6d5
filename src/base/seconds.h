#pragma once
#include <algorithm>
#include <cstdint>

// What a countdown is started with. Less than a second counts as one, since a countdown from 0 never ends.
inline int wholeSeconds(int64_t milliseconds) {
    if (milliseconds <= 0) return 0;
    return static_cast<int>(std::clamp<int64_t>(milliseconds / 1000, 1, INT32_MAX));
}

// Until a state is asked for again that the server has told with so many seconds left. 0: he was asked a moment too
// early, or names no time; so not again at once.
inline int secondsToNextState(int secondsLeft) {
    constexpr int SOON = 10;
    return secondsLeft ? secondsLeft : SOON;
}
