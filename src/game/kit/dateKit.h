#pragma once
#include <cstdint>

#include "base/clock.h"

// Days between moments, given in seconds.
namespace DateKit {

inline int64_t currentTime() { return epochMilliseconds(); }

inline bool isInSameDay(int64_t one, int64_t other) {  // here
    const LocalTime a = localTime(one * 1000), b = localTime(other * 1000);
    return a.day == b.day && a.month == b.month && a.year == b.year;
}

inline int64_t getDisDay(int64_t from, int64_t to) {  // where the servers stand
    constexpr int64_t EIGHT_HOURS = 28'800, DAY = 86'400;
    const int64_t days = (to + EIGHT_HOURS) / DAY - (from + EIGHT_HOURS) / DAY;
    return days < 0 ? -days : days;
}

}  // namespace DateKit
