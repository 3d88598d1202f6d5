#pragma once
#include <cstdint>
#include <memory>

#include "base/life.h"

struct TimerRun;

// Ticks inside frames only, never early, and makes up for a late frame with several ticks at once.
class GameTimer {
public:
    explicit GameTimer(double delay, int repeatCount = 0) : delay(delay), repeatCount(repeatCount) {}
    ~GameTimer();
    GameTimer(const GameTimer&) = delete;
    GameTimer& operator=(const GameTimer&) = delete;

    double delay;     // milliseconds; with 0 or less it never ticks
    int repeatCount;  // ticks until it stops by itself; 0: never

    void start(Life&, Call tick, Call complete = {});  // the period counts from now, the ticks go on counting
    void stop();
    void reset();  // stops, and counts the ticks from 0 again

    bool running() const;
    int currentCount() const { return _currentCount; }              // ticks so far, the present one included
    int64_t lastTime() const { return running() ? _lastTime : 0; }  // from the start to the last frame that looked

private:
    friend class TimerManager;
    void enterFrame(TimerRun&);
    int _currentCount = 0;
    int64_t _lastTime = 0;
    std::shared_ptr<TimerRun> _run;  // the latest one
};

// All running timers.
class TimerManager {
public:
    static void run();
    static void clear();
};
