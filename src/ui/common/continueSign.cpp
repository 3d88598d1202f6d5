/*
 * Draws a downward triangle and moves it by the clock, up to 3 pixels either way, while it is on a
 * stage. Each placement ends the former frame loop first.
 */
#include "ui/common/continueSign.h"

#include "base/clock.h"
#include "com/zolt/frame.h"
#include "runtime/graphics.h"

ContinueSign::ContinueSign() {
    mouseEnabled = mouseChildren = false;
    _arrow->graphics().line(1.5, 0x52270c);
    _arrow->graphics().beginFill(0xffd24a);
    _arrow->graphics().polygon({{0, 0}, {16, 0}, {8, 10}});
    addChild(_arrow);
}

void ContinueSign::placed(Stage* stage) {
    _shown.end();
    if (stage) everyFrame(_shown, [this] { _arrow->y = 3 * std::sin(clockMilliseconds() / 120); });
}
