/*
 * Answers questions about time through `current`, which is the machine's clock until useClock()
 * sets another, and draws chance from one generator. A clock that is set stays the caller's and
 * must live for as long as it is in use.
 */
#include "base/clock.h"

#include <chrono>
#include <ctime>
#include <random>

namespace {

class MachineClock final : public Clock {
public:
    double milliseconds() const override {
        return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - _start).count();
    }
    int64_t epoch() const override {
        const auto now = std::chrono::system_clock::now().time_since_epoch();
        return std::chrono::duration_cast<std::chrono::milliseconds>(now).count();
    }
    double asleep() const override {
#ifdef CLOCK_BOOTTIME
        // The first clock goes on during sleep and the second stands still. Their difference
        // counts from the machine's boot, so with this clock only the distance between two
        // readings of worldMilliseconds() has a meaning.
        return read(CLOCK_BOOTTIME) - read(CLOCK_MONOTONIC);
#else
        return 0;
#endif
    }

private:
    static double read(clockid_t clock) {
        timespec now{};
        clock_gettime(clock, &now);
        return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
    }
    std::chrono::steady_clock::time_point _start = std::chrono::steady_clock::now();
};

const MachineClock machine;
const Clock* current = &machine;
std::mt19937_64 chance{std::random_device{}()};

}  // namespace

void useClock(const Clock* clock) { current = clock ? clock : &machine; }
double clockMilliseconds() { return current->milliseconds(); }
double worldMilliseconds() { return current->milliseconds() + current->asleep(); }
int64_t epochMilliseconds() { return current->epoch(); }

LocalTime localTime(int64_t epoch) {
    const std::time_t seconds = static_cast<std::time_t>(epoch / 1000);
    std::tm parts{};
    tzset();  // the player may have set another time zone since
    localtime_r(&seconds, &parts);
    return {parts.tm_year + 1900, parts.tm_mon + 1, parts.tm_mday, parts.tm_hour,
            parts.tm_min,         parts.tm_sec,     parts.tm_wday};
}

void seedChance(uint64_t seed) { chance.seed(seed); }
// Keeps the upper 53 bits, as many as a double holds exactly. The largest result is 1 - 2^-53, so
// 1 is never reached.
double randomNumber() { return static_cast<double>(chance() >> 11) * 0x1p-53; }
