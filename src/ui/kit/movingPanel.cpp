/*
 * Splits closing a window into two stages: close() marks it closed and starts the movement, and
 * gone() removes and clears it when the movement ends.
 */
#include "ui/kit/movingPanel.h"

#include "com/zolt/utils/tween.h"

void MovingPanel::open(bool) {
    // Reopened while still leaving: the old departure is finished first, or its end would remove
    // the window just opened.
    if (_leaves) gone();
    BasePanel::open();
    mouseChildren = true;
    arrive();
}

void MovingPanel::close() {
    if (isMask) UIManager::hideMask();
    isOpened = false;
    // No button may be pressed on the way out.
    mouseChildren = false;
    _leaves = true;
    leave();
}

void MovingPanel::leaveTo(double seconds, TweenTo goal) {
    goal.ease = ease::linear;
    goal.end = [this] { gone(); };
    tween(_leaving, *this, seconds, std::move(goal));
}

void MovingPanel::gone() {
    _leaves = false;
    _leaving.end();
    removeFromParent();
    clear();
}
