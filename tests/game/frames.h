#pragma once
#include "base/clock.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/cdUtil.h"
#include "com/zolt/utils/gameTimeout.h"
#include "com/zolt/utils/gameTimer.h"
#include "com/zolt/utils/gameTween.h"
#include "com/zolt/utils/tween.h"
#include "manager/enterFrameManager.h"

// Frames by hand, on a clock of their own.
struct Frames {
    Frames() {
        useClock(&clock);
        resetFrameServices();
    }
    ~Frames() {
        resetFrameServices();
        useClock(nullptr);
    }
    void after(double milliseconds) {
        clock.advance(milliseconds);
        Tweens::run();
        Global.timeStamp = static_cast<int64_t>(clock.milliseconds());
        GameTween::run();
        TimerManager::run();
        GameIndexTimeout::run();
        CDUtil::run();
        EnterFrameManager::run();
        GameTimeout::onEnterFrame();
    }
    ManualClock clock;
};
