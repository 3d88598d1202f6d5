#pragma once
#include <algorithm>
#include <chrono>
#include <cmath>
#include <string>
#include <utility>

#include "base/clock.h"
#include "base/long.h"
#include "net/wire/message.h"

// The sample's days, which begin at midnight where it runs. Its activities always began yesterday and run for six days
// more.
namespace Calendar {

inline constexpr int64_t DAY = 86'400'000;

inline int32_t dayOf(int64_t moment) {
    const LocalTime date = localTime(moment);
    const std::chrono::sys_days day = std::chrono::year{date.year} / date.month / date.day;
    return int32_t(day.time_since_epoch().count());
}
inline int32_t today() { return dayOf(epochMilliseconds()); }
inline int32_t weekOf(int32_t day) { return (day + 3) / 7; }  // from Monday
// Once a day: then what was used up is there again. `lastSeen` is kept with it.
inline bool isNewDay(int32_t& lastSeen) { return std::exchange(lastSeen, today()) != today(); }

inline int32_t daysSince(int32_t& lastSeen) {  // counted anew from now on
    const int32_t day = std::exchange(lastSeen, today());
    return lastSeen - day;
}

inline Long midnight(int32_t inDays) {  // 0: the last one
    const int64_t now = epochMilliseconds();
    const LocalTime time = localTime(now);
    const int64_t secondsGone = (time.hour * 60 + time.minute) * 60 + time.second;
    return Long::of(now / 1000 * 1000 - secondsGone * 1000 + inDays * DAY);
}
inline Long start() { return midnight(-1); }
inline Long end() { return midnight(7); }
inline std::string dayText(int64_t moment) {
    const LocalTime time = localTime(moment);
    return std::to_string(time.day) + "/" + std::to_string(time.month);
}
inline std::string firstDay() { return dayText(start().value()); }   // 31/12
inline std::string lastDay() { return dayText(end().value() - 1); }  // 7/1: it ends with that day
inline int64_t millisecondsTo(Long moment) { return moment.value() - epochMilliseconds(); }
// Rounded up: who counts them down and then asks again finds the moment past.
inline int32_t secondsTo(Long moment) { return int32_t(std::ceil(double(millisecondsTo(moment)) / 1000)); }

// An event that ends, and pays out then, keeps its time in its record: `start()` and `end()` move on each day.
struct Period {
    Long end = Calendar::end(), start = Calendar::start();
    bool isOver() const { return millisecondsTo(end) <= 0; }
    Long millisecondsLeft() const { return Long::of(std::max<int64_t>(0, millisecondsTo(end))); }
    int32_t secondsLeft() const { return std::max(0, secondsTo(end)); }
    void fields(Fields& f) { f(end, start); }
};

}  // namespace Calendar
