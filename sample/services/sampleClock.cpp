/*
 * Provides the program's clock: the epoch is the machine's, or the one last given to follow, plus
 * a lead that orders can lengthen.
 */
#include "sampleClock.h"

#include <atomic>
#include <chrono>

#include "base/clock.h"
#include "order.h"

namespace {

struct Lead {
    static constexpr const char* name = "clock";
    int32_t minutes = 0;
    void fields(Fields& f) { f(minutes); }
};

// 0 means that nobody drives the clock. Atomic, as requests are answered on several threads.
std::atomic<int64_t> driverEpoch = 0;

int64_t machineEpoch() {
    using namespace std::chrono;
    return duration_cast<std::chrono::milliseconds>(system_clock::now().time_since_epoch()).count();
}

class MovableClock final : public Clock {
public:
    MovableClock() { useClock(this); }
    // Neither the driver nor the lead touches this one.
    double milliseconds() const override { return double(machineEpoch() - _start); }
    int64_t epoch() const override {
        return (driverEpoch ? driverEpoch.load() : machineEpoch()) + World.record<Lead>().minutes * int64_t{60'000};
    }

private:
    const int64_t _start = machineEpoch();
};
const MovableClock movable;

template <int MINUTES>
void moveOn(const Ordered& ordered) {
    // Adds to the lead: "days=2" means 2 * 1440 = 2880 minutes more.
    World.record<Lead>().minutes += ordered.number() * MINUTES;
}
const Order orders[]{{"days", moveOn<24 * 60>}, {"hours", moveOn<60>}, {"minutes", moveOn<1>}};

}  // namespace

void SampleClock::follow(int64_t epoch) { driverEpoch = epoch; }
bool SampleClock::isDriven() { return driverEpoch != 0; }
