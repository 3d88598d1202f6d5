/*
 * Runs calls once after a delay, kept in three lists that differ in what they count: clock
 * milliseconds, world milliseconds and frames. Each setter adds a record with its due moment, and
 * the frame functions call what has fallen due. Every list gives out its own ids, so an id from
 * GameTimeout means nothing to GameIndexTimeout.
 */
#include "com/zolt/utils/gameTimeout.h"

#include <algorithm>
#include <cstdint>
#include <limits>

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/frameList.h"

namespace {

struct DelayedCall : FrameRecord {
    int id = 0;
    int64_t due = 0;
    Call call;
};

// Calls that fall due on some count, of milliseconds or of frames.
class DelayedCalls {
public:
    int add(Life& life, Call call, int64_t due) {
        while (pending(_next)) follow();  // only after all ids have been given out once
        const int id = _next;
        follow();
        _calls.add({{life.token()}, id, due, std::move(call)});
        return id;
    }
    void remove(int id) {
        if (const auto call = pending(id)) call->over = true;
    }
    void run(int64_t now) {
        _calls.run([now](DelayedCall& call) {
            if (now < call.due) return;
            // Marked first, so the call can no longer be found by its id while it runs, and its id
            // is free again.
            call.over = true;
            call.call();
        });
    }
    void clear() {
        _calls.clear();
        // Ids start from 0 again, so ids from before a clear() must not be used afterwards.
        _next = 0;
    }

private:
    std::shared_ptr<DelayedCall> pending(int id) const {
        return _calls.find([id](const DelayedCall& call) { return call.id == id; });
    }
    void follow() { _next = _next == std::numeric_limits<int>::max() - 1 ? 0 : _next + 1; }
    FrameList<DelayedCall> _calls;
    int _next = 0;
};

DelayedCalls byClock, byWorld, byFrame;
int64_t framesRun = 0;

int64_t clockNow() { return static_cast<int64_t>(clockMilliseconds()); }
int64_t worldNow() { return static_cast<int64_t>(worldMilliseconds()); }

}  // namespace

int GameTimeout::setTimeout(Life& life, Call call, int delay) {
    // A negative delay is already due but still waits for the next onEnterFrame().
    if (delay != 0) return byClock.add(life, std::move(call), clockNow() + delay);
    call();
    return -1;
}
void GameTimeout::clearTimeout(int id) { byClock.remove(id); }
void GameTimeout::setMoment(Life& life, Call call, double delay) {
    constexpr double TOO_FAR = 1e15;  // nobody plays that long
    // The limit comes before the cast, because converting a double too large for int64_t is
    // undefined. No id is returned, so such a call is called off by the end of its Life or by
    // clear().
    byWorld.add(life, std::move(call), worldNow() + static_cast<int64_t>(std::min(delay, TOO_FAR)));
}
void GameTimeout::onEnterFrame() {
    byClock.run(clockNow());
    byWorld.run(worldNow());
}
void GameTimeout::clear() {
    byClock.clear();
    byWorld.clear();
}

int GameIndexTimeout::setTimeout(Life& life, Call call, int delay) {
    // At 30 frames a second, 100 ms gives 3 frames, while 20 ms gives 0.6, cut to 0, and is called
    // at once.
    const auto frames = static_cast<int64_t>(static_cast<double>(delay) * Global.frameRate * 0.001);
    if (frames > 0) return byFrame.add(life, std::move(call), framesRun + frames);
    call();
    return -1;
}
void GameIndexTimeout::clearTimeout(int id) { byFrame.remove(id); }
// The count rises first: a call set at count 10 for 3 frames is due at 13, on the third run from
// then.
void GameIndexTimeout::run() { byFrame.run(++framesRun); }
void GameIndexTimeout::clear() { byFrame.clear(); }
