/*
 * Offers screens one-time calls through GameTimeout and returns the shared frame services to their
 * starting state.
 */
#include "com/zolt/frame.h"

#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/cdUtil.h"
#include "com/zolt/utils/gameTimeout.h"
#include "com/zolt/utils/gameTimer.h"
#include "com/zolt/utils/gameTween.h"
#include "com/zolt/utils/tween.h"
#include "manager/enterFrameManager.h"

// The delay is cut to whole milliseconds, 16.9 to 16; dueIn passes the fraction on.
void after(Life& life, double milliseconds, Call call) {
    GameTimeout::setTimeout(life, std::move(call), static_cast<int>(milliseconds));
}
void dueIn(Life& life, double milliseconds, Call call) { GameTimeout::setMoment(life, std::move(call), milliseconds); }

void resetFrameServices() {
    // This also nulls the pointers to the stage, layers and battlefield, so they must be set again
    // before screens use them.
    Global = {};
    GameTween::clear();
    Tweens::clear();
    TimerManager::clear();
    GameTimeout::clear();
    GameIndexTimeout::clear();
    CDUtil::clear();
    EnterFrameManager::clear();
    EventManager::clear();
}
