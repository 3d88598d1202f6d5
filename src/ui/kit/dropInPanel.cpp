/*
 * Drops the window from above the screen to `_rest` with a bounce, then calls landed.
 */
#include "ui/kit/dropInPanel.h"

#include "com/zolt/utils/tween.h"

void DropInPanel::arrive() {
    y = -static_cast<int>(frameHeight() - 45);
    tween(shown, *this, 0.7, {.y = _rest, .ease = ease::bounceOut, .end = [this] { landed(); }});
}

void DropInPanel::leave() { leaveTo(0.3, {.y = -frameHeight()}); }
