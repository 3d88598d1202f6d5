/*
 * Lets a test step the frame services over a manual clock. The clock moves first, then the eased
 * tweens run, then the game's frame.
 */
#pragma once
#include "base/clock.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/cdUtil.h"
#include "com/zolt/utils/gameTimeout.h"
#include "com/zolt/utils/gameTimer.h"
#include "com/zolt/utils/gameTween.h"
#include "com/zolt/utils/tween.h"
#include "game.h"

// Frames by hand, on a clock of their own.
struct Frames {
    Frames() {
        useClock(&clock);
        resetFrameServices();
    }
    ~Frames() {
        // Services are reset while the clock still exists; then the clock is given up before it is
        // destroyed.
        resetFrameServices();
        useClock(nullptr);
    }
    void after(double milliseconds) {
        clock.advance(milliseconds);
        Tweens::run();
        _game->frame();
    }
    ManualClock clock;

private:
    const Ref<Game> _game = make<Game>();
};
