/*
 * Shows the court of the kingdom event and keeps the player's current task. A state reply goes
 * through updata, which stores the task and the shop flag, sets the button, rebuilds the court
 * through addHero and restarts the timers held by _talk. While there is no task, one of those
 * timers asks for the state again when the next is due. keepTask takes over a newly drawn task
 * between two states, so that openTask passes on the latest one. The functions at the end mark the
 * activity icon from the same two replies.
 */
#include "ui/panel/kingdom/kingdomPanel.h"

#include "base/clock.h"
#include "base/drawing.h"
#include "base/seconds.h"
#include "com/zolt/utils/gameTimeout.h"
#include "data/globalDes.h"
#include "data/kingdomTask.h"
#include "manager/link/social.h"
#include "ui/common/session.h"
#include "ui/face/activityBoard.h"
#include "ui/kit/window.h"

KingdomPanel::KingdomPanel() : BasePanel({.panelId = 534, .size = {680, 460}, .title = "kingDom_title"}) {}

void KingdomPanel::initChildUI() {
    picture("kingDom_hall", {20, 66}, {640, 330});
    _period = text({.at = {20, 42}, .width = 640, .color = Ink::gain, .align = "center"});
    _court = put(make<View>(), {});
    _taskButton =
        untilTold(button({.at = {291, 408}, .word = "kingDom_btn2Word", .background = ButtonUtil::BigYellow, .id = 1},
                         [this] { openTask(); }));
    ruleButton({.at = {626, 410}}, "kingDom_rule");
}

void KingdomPanel::updata(const GC_Act_Internal_OpenPanelMessage& state) {
    constexpr int64_t SOON = 300;  // seconds before the next task from which the heroes gather
    constexpr int FIRST_SPEECH = 20'000;
    _period->mytext("活动时间:" + periodText(state.buyStartTime, state.buyEndTime, "-", DateForm::withoutYear));
    _task = state.task;
    _shopSells = state.cdTime.value() > 0;
    const bool hasTask = _task.status == KingdomTask::OPEN || _task.status == KingdomTask::DONE;
    _taskButton->enable(hasTask);
    _taskButton->setIcon2(hasTask ? "kingDom_btn2Word" : "kingDom_btn3Word");
    // With a task up to four heroes stand here. Without one it is three from 300 seconds before
    // the next task, and none earlier: a beginTime of 400000 gives 400 and so 0, while 250000
    // gives 250 and so 3.
    addHero(hasTask ? 4 : state.beginTime.value() / 1000 > SOON ? 0 : 3);
    // The timers of the previous state end before new ones are set, else every state reply would
    // start one more chain of talk.
    _talk.end();
    GameIndexTimeout::setTimeout(
        _talk, [this] { normalPeopleSay(); }, FIRST_SPEECH);
    if (!hasTask)
        dueIn(_talk, 1000.0 * secondsToNextState(wholeSeconds(state.beginTime.value())),
              [] { Session::insistOnEach(CG_Act_Internal_OpenPanelMessage{}); });
    if (_task.status == KingdomTask::DONE) openTask();
}

void KingdomPanel::keepTask(const GC_Act_Internal_OptMessage& drawn) {
    // Other results leave _task as it was; a finished task arrives with the next state instead.
    if (drawn.result == drawn.NEW_TASK) _task = {KingdomTask::OPEN, drawn.groupID, drawn.taskID};
}

void KingdomPanel::openTask() const { LinkManager::toKingDomTaskPanel(_task.status, _task.groupID, _task.taskID); }

// Takes hero codes in table order, each code once, until `most` of them are found, then builds the
// court anew.
void KingdomPanel::addHero(size_t most) {
    std::vector<int> codes;
    for (const auto& group : kingdomDic())
        if (codes.size() < most && !std::ranges::count(codes, group.heroCode)) codes.push_back(group.heroCode);
    _bubble.hush();
    _court->removeChildren();
    // The lord has to be added first, because normalPeopleSay knows him by child index 0.
    _court->clip({"ZgMC", "kingZgMc"}, {170, 300})->gotoAndPlay("stand");
    for (int i = 0; const int code : codes) {
        const std::string name = "SuperHero" + std::to_string(code), domain = "towerHero" + std::to_string(code);
        // Two columns, filled row by row: the fourth hero, i = 3, stands at x 540 and y 340.
        const auto hero = _court->clip({name, domain}, {420.0 + i % 2 * 120, 260.0 + i / 2 * 80});
        hero->scale(0.8);
        hero->handCursor = true;
        hero->gotoAndPlay("stand");
        ++i;
    }
}

void KingdomPanel::normalPeopleSay() {
    constexpr int HERO_LINES = 16, LORD_LINES = 17;
    // The next speech is set before anything can return, so that missing lines do not break the
    // chain. A random number of 0.5 gives a wait of 11000 ms.
    GameIndexTimeout::setTimeout(
        _talk, [this] { normalPeopleSay(); }, 7000 + int(randomNumber() * 8000));
    const auto& speaker = anyOf(_court->children());
    const auto* const lines = globalDes().find(speaker == _court->childAt(0) ? LORD_LINES : HERO_LINES);
    if (!lines) return;
    _bubble.say(*this, {speaker->x - 25, speaker->y - 65}, anyOf(splitText(lines->des1, "|")), {});
}

void KingdomPanel::clear() {
    // The talk ends before the court is emptied, since normalPeopleSay picks its speaker from the
    // children.
    _talk.end();
    _court->removeChildren();
    _bubble.hush();
}

namespace {
const PanelEntry<KingdomPanel> entry{"kingdomPanel", KingdomPanel::ACTIVITY};
const ReplyTo<&KingdomPanel::updata> onState;
const ReplyTo<&KingdomPanel::keepTask> onTask;

// The icon wears a red point while a reward waits.
void markIcon(bool waits) { shell<ActivityBoard>().showPoint(KingdomPanel::ACTIVITY, waits); }
void markByState(const GC_Act_Internal_OpenPanelMessage& event) { markIcon(event.task.status == KingdomTask::DONE); }
void markByResult(const GC_Act_Internal_OptMessage& done) { markIcon(done.result == done.DONE); }
const OnReply<&markByState> onEvent;
const OnReply<&markByResult> onResult;
}  // namespace
