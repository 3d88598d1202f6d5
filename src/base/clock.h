#pragma once
#include <cstdint>

// The one clock and the one source of chance. A driver or a test puts its own in place, and the run can be repeated.

class Clock {
public:
    virtual ~Clock() = default;
    virtual double milliseconds() const = 0;     // since the application started
    virtual int64_t epoch() const = 0;           // wall clock, milliseconds since 1970 UTC
    virtual double asleep() const { return 0; }  // time that the machine slept, which `milliseconds` leaves out
};

class ManualClock final : public Clock {
public:
    explicit ManualClock(int64_t epochAtStart = 1'700'000'000'000) : _start(epochAtStart) {}
    double milliseconds() const override { return _now; }
    int64_t epoch() const override { return _start + static_cast<int64_t>(_now); }
    double asleep() const override { return _asleep; }
    void advance(double milliseconds) { _now += milliseconds; }
    void sleep(double milliseconds) { _asleep += milliseconds; }

private:
    int64_t _start;
    double _now = 0, _asleep = 0;
};

void useClock(const Clock*);  // null: the machine's own
double clockMilliseconds();
// The same, but it goes on while the machine sleeps: for what others count, such as a server.
double worldMilliseconds();
int64_t epochMilliseconds();

struct LocalTime {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0, weekday = 0;  // weekday 0 is Sunday
};
LocalTime localTime(int64_t epochMilliseconds);

void seedChance(uint64_t seed);
double randomNumber();  // in [0, 1)
