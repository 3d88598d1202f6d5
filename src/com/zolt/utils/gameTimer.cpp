/*
 * Drives repeating timers from the frame loop. Each start() adds a fresh TimerRun to the shared
 * list, and the timer keeps its latest run while the run points back to the timer.
 * TimerManager::run() lets each live run make its due ticks, then works out in Global.frameTrigger
 * how many nominal frames have passed.
 */
#include "com/zolt/utils/gameTimer.h"

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/frameList.h"

struct TimerRun : FrameRecord {
    GameTimer* timer = nullptr;
    Call tick, complete;
    int64_t started = 0, ticked = 0;  // the next tick is due one period after `ticked`
};

namespace {

FrameList<TimerRun> timers;
int64_t countedFrames = 0;

int64_t nominalFrames() {
    return static_cast<int64_t>(static_cast<double>(Global.timeStamp) * Global.frameRate * 0.001);
}

}  // namespace

GameTimer::~GameTimer() {
    // The run holds a bare pointer to this timer; once marked over, the list does not visit it any
    // more.
    stop();
    if (_run) _run->life = {};  // nor does the end of its last tick reach anybody
}

void GameTimer::start(Life& life, Call tick, Call complete) {
    stop();
    const auto now = static_cast<int64_t>(clockMilliseconds());
    _run = timers.add({{life.token()}, this, std::move(tick), std::move(complete), now, now});
    _lastTime = 0;
}

void GameTimer::stop() {
    if (_run) _run->over = true;
}

void GameTimer::reset() {
    _currentCount = 0;
    stop();
}

bool GameTimer::running() const { return _run && !_run->over && _run->life; }

void GameTimer::enterFrame(TimerRun& run) {
    const int64_t now = Global.timeStamp;
    _lastTime = now - run.started;
    if (delay <= 0) return;
    // A call may stop this timer, start it anew or destroy it: each of them ends this run.
    for (auto due = static_cast<int64_t>(static_cast<double>(now - run.ticked) / delay);
         due > 0 && !run.over && run.life; --due) {
        run.ticked = static_cast<int64_t>(static_cast<double>(run.ticked) + delay);
        ++_currentCount;
        const bool last = repeatCount > 0 && _currentCount >= repeatCount;
        // Stopped before the tick, so the tick sees running() as false and may start the timer
        // anew.
        if (last) stop();
        if (run.tick) run.tick();
        if (last && run.complete && run.life) run.complete();
    }
}

void TimerManager::run() {
    timers.run([](TimerRun& run) { run.timer->enterFrame(run); });
    const int64_t frames = nominalFrames();
    // At 30 frames a second, going from 1000 to 1100 ms gives 33 - 30 = 3. At 1010 ms it is 0, and
    // the base stays, so parts of frames add up.
    Global.frameTrigger = static_cast<int>(frames - countedFrames);
    if (Global.frameTrigger >= 1) countedFrames = frames;
}

void TimerManager::clear() {
    timers.clear();
    countedFrames = nominalFrames();
}
