/*
 * Turns frames of any length into beats of fixed length, and tells its listeners of the beats and,
 * by a counter of them, of the seconds.
 */
#include "component/centerFrame.h"

#include "base/clock.h"
#include "com/zolt/global/stageContainer.h"

void CenterFrame::star(int ticksPerSecond) {
    second_intval = ticksPerSecond;
    SPEED = 1000 / ticksPerSecond;
    _last = -1;
    _running.end();
    Global.stage->stage.on(event::ENTER_FRAME, _running, [this] { catchUp(); });
}

void CenterFrame::catchUp() {
    const double now = clockMilliseconds();
    if (_last < 0) _last = now;
    // What is left over counts towards the next beat: 100 ms at a SPEED of 33 give three beats and
    // keep 1 ms.
    for (; now - _last >= SPEED; _last += SPEED) enterFrame();
}

void CenterFrame::enterFrame() {
    Event beat(ENTER_FRAME);
    _listeners.dispatch(beat);
    if (++time < second_intval) return;
    time = 1;
    Event second(SECOND);
    _listeners.dispatch(second);
}
