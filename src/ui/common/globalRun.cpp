/*
 * Runs two timers that count the time since the last click and a third that keeps asking the
 * server about the time played. addTimer() and removeTimer() pick them by number from one shared
 * Timers object. The identity reply starts or stops the third, and the answer to its question sets
 * the income rate and may open a panel.
 */
#include "ui/common/globalRun.h"

#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/utils/gameTimer.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/shops.h"
#include "net/message/identity.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/newGuide.h"
#include "ui/panel/chenMiPanel.h"
#include "ui/scene/sceneManager.h"
#include "ui/uiManager.h"

namespace {

constexpr uint32_t VIP_PANEL = 29, VIP_TASK_PANEL = 86, SUPER_VIP_PANEL = 205, TEAM_RESULT_PANEL = 255,
                   TEAM_READY_PANEL = 256;

bool isOpen(uint32_t panelId) { return std::ranges::count(UIManager::openedIds(), panelId) > 0; }

void offerVip() {
    // The offer first becomes possible at maxWaveId 21. When one of these checks turns it down, it
    // is not tried again until a click or a new start() sets the timer going once more.
    if (UserData.maxWaveId <= 20 || GameConfig.platform == PlatformParam.FACE_BOOK) return;
    for (const int busy : {SceneType.FIGHT_3V3, SceneType.CATCH_TREASURE_SCENE})
        if (SceneType.curType == busy) return;
    for (const uint32_t panel : {TEAM_RESULT_PANEL, TEAM_READY_PANEL, VIP_PANEL, VIP_TASK_PANEL, SUPER_VIP_PANEL})
        if (isOpen(panel)) return;
    LinkManager::toVip(true);
}

void pointAtBattle() {
    if (UserData.armyOrder > 0) NewGuide::getInstance().fingerBattle(true);
}

// Rings after a while without a click, and again after the next click.
class IdleTimer {
public:
    IdleTimer(double delay, void (*ring)()) : _timer(delay, 1), _ring(ring) {}
    void start() {
        // A second start() must not add another click listener. A countdown under way is left
        // alone, and one that has already rung begins again.
        if (_exists) return restartIfStill();
        _exists = true;
        restart();
        Global.stage->stage.on(
            mouse::CLICK, _life, [this] { restart(); }, 1);
    }
    void remove() {
        _exists = false;
        _timer.reset();
        // This also ends the click listener, which would otherwise set the timer going again at
        // the next click.
        _life.end();
    }

private:
    void restartIfStill() {
        if (!_timer.running()) restart();
    }
    void restart() {
        _timer.reset();
        _timer.start(_life, [this] { _ring(); });
    }
    GameTimer _timer;
    void (*const _ring)();
    bool _exists = false;
    Life _life;
};

struct Timers : Counted {
    Timers() {  // the arrow at the battle button goes as soon as the player does something else
        const Call end = [] { NewGuide::getInstance().fingerBattleEnd(); };
        EventManager::addEventListener(GameEvent::PANEL_OPENED, life, end);
        EventManager::addEventListener(GameEvent::SCENE_CHANGED, life, [end] {
            // Arriving in the main scene leaves the arrow alone, since that is where the battle
            // button is pointed at.
            if (SceneType.curType != SceneType.MAIN) end();
        });
    }
    IdleTimer vip{480'000, offerVip}, battle{5000, pointAtBattle};
    GameTimer playTime{180'000};
    Life life;
};

// Of a player whose time is limited, the server is asked again and again how long he has played.
void verified(const GC_Identity_VerifyMessage& reply) {
    // The reply gives a percentage: 50 becomes a rate of 0.5.
    UserData.incomeRate = reply.incomeRate / 100.0;
    if (reply.isLimited)
        GlobalRun::addTimer(GlobalRun::TIMER_CHENMI);
    else
        GlobalRun::removeTimer(GlobalRun::TIMER_CHENMI);
}
void watched(const GC_Identity_Local_VerifyMessage& reply) {
    UserData.incomeRate = reply.incomeRate / 100.0;
    // An empty text changes the rate without showing anything.
    if (!reply.text.empty()) ChenMiPanel::show(reply.text, reply.mayClose);
}
const OnReply<&verified> onIdentity;
const OnReply<&watched> onTime;

}  // namespace

void GlobalRun::addTimer(int timer) {
    auto& timers = shell<Timers>();
    if (timer == TIMER_QQVIP) timers.vip.start();
    if (timer == TIMER_BATTLE) timers.battle.start();
    // Each identity reply with a time limit leads here, so a timer that already runs is left to
    // finish its 180 seconds.
    if (timer == TIMER_CHENMI && !timers.playTime.running()) timers.playTime.start(timers.life, callChenMi);
}

void GlobalRun::removeTimer(int timer) {
    if (timer == TIMER_CHENMI) shell<Timers>().playTime.reset();
    if (timer == TIMER_BATTLE) shell<Timers>().battle.remove();
}

void GlobalRun::callChenMi() {
    unprompted([] { send(CG_Identity_Local_VerifyMessage{}); });
}
