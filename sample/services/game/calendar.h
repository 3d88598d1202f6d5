#pragma once
#include <cmath>
#include <utility>

#include "base/clock.h"
#include "base/long.h"

// The sample's days. Its activities always began yesterday and run for six days more.
namespace Calendar {

inline constexpr int64_t DAY = 86'400'000;

inline int32_t today() { return int32_t(epochMilliseconds() / DAY); }
// Once a day: then what was used up is there again. `lastSeen` is kept with it.
inline bool isNewDay(int32_t& lastSeen) { return std::exchange(lastSeen, today()) != today(); }

inline Long midnight(int32_t inDays) { return Long::of((today() + inDays) * DAY); }  // 0: the last one
inline Long start() { return midnight(-1); }
inline Long end() { return midnight(7); }
inline int64_t millisecondsTo(Long moment) { return moment.value() - epochMilliseconds(); }
// Rounded up: who counts them down and then asks again finds the moment past.
inline int32_t secondsTo(Long moment) { return int32_t(std::ceil(double(millisecondsTo(moment)) / 1000)); }

}  // namespace Calendar
