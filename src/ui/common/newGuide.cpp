/*
 * Leads a new player through the tutorial, step by step; a step is a list of rows that speak, note
 * something or point at a control. nextGuide() is the hub: it shows _rows[_next] and moves _next
 * on, so the row on screen is the one before _next. Screens report progress through goOn() and its
 * relatives, _target reports presses. After the last row it takes the step in
 * UserData.newGuidIndex, which replies from the server move on. Steps above newGuidTotal are side
 * lessons, which lead back to the interrupted one.
 */
#include "ui/common/newGuide.h"

#include <set>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/stageContainer.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/reportManager.h"
#include "net/message/guide.h"
#include "net/message/role.h"
#include "net/message/warStart.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/globalRun.h"
#include "ui/common/session.h"
#include "ui/component/button.h"
#include "ui/kit/veil.h"
#include "ui/scene/sceneManager.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"

namespace {

// TOO_LONG limits how long the screen stays covered for something that does not come; after it the
// guide closes or shows its row again.
constexpr double DIMMING = 0.45, TOO_LONG = 10'000;

// A login begins the step anew that the player has reached, but for these.
const std::set<int> OVER_AT_LOGIN{6, 16, 22};  // the next one begins
// At these steps nothing is taken or shown at login.
const std::set<int> SILENT_AT_LOGIN{9, 11};
const std::set<int> HALF_DONE_AT_LOGIN{10, 12, 15, 18};  // it goes on with the fourth row

const std::set<int> LETS_LOOK_AROUND{13, 14};  // before the adviser speaks
constexpr int LAST_ON_OGP = 12;                // that platform ends the tutorial here

void endsTutorial() { EventManager::dispatchEvent(GameEvent(GameEvent::NEW_GUIDE, true)); }

}  // namespace

NewGuide::NewGuide() {
    for (const Ref<DisplayObject>& child :
         {Ref<DisplayObject>(_dialog), Ref<DisplayObject>(_note), Ref<DisplayObject>(_pointer)})
        addChild(child);
    _note->visible = false;
    onClick([this] { clicked(); });
    // A copy of the pressed row, since it must still be known after _rows has been replaced by
    // another step.
    _target.pressed = [this] { _opener = _rows[present()]; };
    _target.left = [this] { leadBack(); };
    _target.atNothing = [this] {
        if (_opener) leadBack();
    };
    // Either event may be the first to show that the battle was won. The handler checks the
    // conditions itself, so the events that do not matter pass.
    for (const auto news : {GameEvent::SCENE_CHANGED, GameEvent::PLAYER_LOADED})
        EventManager::addEventListener(news, _life, [this] { beginAfterFirstWin(); });
}

// ---- Steps and their rows

void NewGuide::toStepGuide(int step, int row, bool restart) {
    constexpr double LOOK_AROUND = 4000;
    _step = step;
    // Without restart, rows still to come are shown before anything new is taken.
    if (!restart && _next < _rows.size()) return nextGuide();
    const bool lacksItsBag = step == GuideStep::GIFT_BOX && UIManager::openedWindows().empty();  // in which it begins
    // Without an open window this step is skipped. take() below then sets _step to the new number.
    if (lacksItsBag) step = ++UserData.newGuidIndex;
    fullScreenMask();
    take(step, row);
    // nextGuide() would find no row and come straight back here for the same step, without end.
    if (_rows.empty()) return closeGuide();
    // The pause is shorter than TOO_LONG, so the first row appears before the cover gives up.
    if (LETS_LOOK_AROUND.contains(step) && row == 0)
        after(_life, LOOK_AROUND, [this] { nextGuide(); });
    else
        nextGuide();
}

void NewGuide::take(int step, int row) {
    const auto* rows = newGuide().find(step);
    if (UIManager::openedWindows().empty()) _opener = {};  // else it begins in the window that this has opened
    _target.leadAnew();
    _step = step;
    // Copied from the table, because leadBack() may put a row in front.
    _rows = rows ? *rows : std::vector<NewGuideTemplateData>();
    _next = static_cast<size_t>(row);
}

void NewGuide::nextGuide() {
    if (GameParam.pf == PlatformParam.PF_OGP && UserData.newGuidIndex >= LAST_ON_OGP) {
        endsTutorial();
        return closeGuide();
    }
    if (_next >= _rows.size()) {
        // A side lesson is asked about first, since its end must lead back to the main step and
        // not on to the next. If newGuidIndex has not moved by then, the same step is taken once
        // more.
        if (interruptsTutorial()) return endSideLesson();
        if (UserData.newGuidIndex >= UserData.newGuidTotal) return endNewGuide();
        return toStepGuide(UserData.newGuidIndex);
    }
    cover();
    // A copy, because show() may go on to further rows and even to another step, which replaces
    // _rows.
    const auto row = _rows[_next++];
    ReportManager::newGuidLogReport(_step, static_cast<int32_t>(_next));
    show(row);
}

void NewGuide::showFrom(size_t row) {
    _next = row;
    nextGuide();
}

void NewGuide::showArrow(size_t row) {
    // Words right before an arrow belong to it: for an arrow in row 4 with words in row 3 it
    // begins at 3. Row 0 has nothing before it.
    const bool hasWords = row && !_rows[row - 1].isArrow();
    showFrom(hasWords ? row - 1 : row);
}

void NewGuide::show(const NewGuideTemplateData& row) {
    const Point place{double(row.wordX), double(row.wordY)};
    _dialog->moveTo(place);
    _dialog->showSign(false);
    // An arrow leaves the dialog's visibility alone, so words that led up to it stay beside it.
    if (row.isArrow()) return point(row);
    _dialog->visible = !row.isNote();
    _note->visible = row.isNote();
    if (!row.isNote()) return say(row.guideTxt);
    _note->moveTo(place);
    _note->update(row.guideTxt);
    // A note waits for no click: the target becomes free to press and the next row follows at
    // once.
    letPress();
    if (!wouldRepeat()) nextGuide();
}

// A step that gives the player nothing to press would say the same for ever.
bool NewGuide::wouldRepeat() const {
    const bool isIdle = std::ranges::none_of(_rows, &NewGuideTemplateData::isArrow);
    // Once newGuidIndex names another step, going on leads there and repeats nothing.
    return isIdle && _next >= _rows.size() && _step == UserData.newGuidIndex && UserData.inTutorial();
}

// ---- What the screens tell

bool NewGuide::isInLesson() const {
    // The gate for what screens report: side lessons, the wait for the first win and a target that
    // is passed over all make those calls do nothing.
    return UserData.inTutorial() && isMain() && !_awaitsFirstWin && !_target.isPassedOver();
}

void NewGuide::goOn() {
    if (isInLesson()) nextGuide();
}

void NewGuide::goOnBehind(const DisplayObject& done) {
    if (!isInLesson()) return;
    const auto asksForIt = [&](const NewGuideTemplateData& row) { return isArrowAt(row, done); };
    // The search starts with the row on screen and skips a whole run of arrows at the same
    // control: with row 2 shown and arrows at it in rows 3 and 4, it goes on with row 5.
    const auto shown = _rows.begin() + ptrdiff_t(present());
    if (const auto ahead = std::find_if(shown, _rows.end(), asksForIt); ahead != _rows.end())
        showFrom(size_t(std::find_if_not(ahead, _rows.end(), asksForIt) - _rows.begin()));
    else if (std::any_of(_rows.begin(), shown, asksForIt))
        showFrom(present());  // once more: it stays at what it asks for now
    else
        nextGuide();
}

void NewGuide::goOnTo(const DisplayObject& ready) {
    if (!isInLesson()) return;
    // Looks only ahead, so a control that reports itself twice cannot lead back. Without a match
    // the present row stays.
    for (size_t row = _next; row < _rows.size(); ++row)
        if (isArrowAt(_rows[row], ready)) return showFrom(row);
}

void NewGuide::obeyedIn(uint32_t window, size_t arrows) {
    const bool points = _next && _rows[present()].isArrow();
    if (!points || _target.isAtCross()) return;
    for (size_t row = behindOpener(); row < _rows.size(); ++row) {
        // Counts arrows behind the opener from 0: with 1 the first is passed over and the second
        // is meant. If that is still to come, the guide goes on towards it; if it lies before the
        // present row, the guide returns to it, provided the target is inside that window. The
        // present row itself changes nothing.
        if (!_rows[row].isArrow() || arrows--) continue;
        if (row >= _next) {
            _target.isToCome(row);
            return goOn();
        }
        if (row < present() && _target.isInside(window)) showArrow(row);
        return;
    }
}

void NewGuide::windowIsLeft() {
    // While the arrow still asks for a window to be opened, leaving one does not finish the
    // lesson.
    if (!isOpening()) endLesson();
}

void NewGuide::endLesson() {
    if (isInLesson()) setGuidStep();
}

// ---- The adviser speaks

void NewGuide::say(const std::string& html) {
    // The typewriter gets the bare letters, so no half of a tag is ever shown; the marked-up text
    // replaces them when typing is over.
    const std::string letters = _dialog->getText(html);
    _typewriter.type(
        letters, [this](std::string_view typed) { _dialog->update(typed); },
        [this, html, row = _next] {
            _dialog->htmlText(html);
            if (_next != row) return;  // a screen has gone on meanwhile
            _dialog->showSign(true);
            said();
        });
}

void NewGuide::said() {
    const bool talksOn = _next < _rows.size() && !_rows[_next].isArrow();
    // If an arrow comes next, it follows without a click while the words stay. Further words, or
    // the last ones, wait to be read.
    _waitsForClick = talksOn || isLastWord();
    if (_waitsForClick) return;
    if (wouldRepeat())
        closeGuide();
    else
        nextGuide();
}

bool NewGuide::isLastWord() const {
    return _next >= _rows.size() && (UserData.newGuidIndex >= UserData.newGuidTotal || interruptsTutorial());
}

void NewGuide::clicked() {
    // Clicks during typing find the flag unset, and each wait accepts a single click.
    if (!std::exchange(_waitsForClick, false)) return;
    if (!isLastWord() || interruptsTutorial()) return nextGuide();
    sendOnly(CG_GuidMessage{.step = UserData.newGuidIndex});  // or the next start would say it once more
    // Set past the total first, because endNewGuide() does nothing while the tutorial is still on.
    UserData.newGuidIndex = UserData.newGuidTotal + 1;
    endNewGuide();
}

// ---- An arrow points at what to press

void NewGuide::point(const NewGuideTemplateData& row) {
    constexpr int STEP = 5, ROW = 8;  // the button of this row has made room since
    // _next has already moved on, so 8 means that the row with index 7 is being shown.
    const double moved = _step == STEP && _next == ROW ? 235 : 0;
    _pointer->pointAt({row.x + moved, double(row.y), double(row.width), double(row.height)}, row.direction);
    letPress();
}

// Main steps expect their target at home; a side lesson accepts whichever scene is open.
void NewGuide::letPress() { _target.follow(isMain() ? SceneType.MAIN : SceneType.curType, place(), present()); }

GuideTarget::Place NewGuide::place() const {
    if (isOpening()) return GuideTarget::atHome;
    const bool hasOpenedWindow = _opener && SceneType.curType == SceneType.MAIN;
    return hasOpenedWindow ? GuideTarget::inLateWindow : GuideTarget::inOpenWindow;
}

size_t NewGuide::behindOpener() const {
    const auto opener = _opener ? std::ranges::find(_rows, *_opener) : _rows.end();
    // 0 stands for no opener. An opener in row 0 gives 1, which equals _next just while that row
    // is shown; isOpening() tests _next first because 0 would match as well.
    return opener == _rows.end() ? 0 : size_t(opener - _rows.begin()) + 1;
}
bool NewGuide::isOpening() const { return _next && _next == behindOpener(); }

std::optional<Point> NewGuide::pointsAt() const {
    return isOpen() && visible && _pointer->visible ? std::optional(_pointer->circle()) : std::nullopt;
}

const DisplayObject* NewGuide::beneathArrow() const {
    const auto arrow = pointsAt();
    return arrow ? Global.stage->stage.under(*arrow) : nullptr;
}

bool NewGuide::asksForAnother(const Button* than) const {
    // The cast gives null both for no control and for one that is not a button, so the answer is
    // then no.
    const auto* const meant = dynamic_cast<const Button*>(beneathArrow());
    return meant && meant != than;
}

bool NewGuide::isArrowAt(const NewGuideTemplateData& row, const DisplayObject& control) const {
    // The middle of the row's box decides, so touching an edge is not enough: x 100 with width 40
    // tests 120, converted to the screen.
    const Point middle = toGlobal({row.x + row.width / 2.0, row.y + row.height / 2.0});
    return row.isArrow() && control.toStage()(control.content()).contains(middle);
}

bool NewGuide::hasArrowAt(const DisplayObject& control) const {
    return std::ranges::any_of(_rows, [&](const auto& row) { return isArrowAt(row, control); });
}

void NewGuide::panWith(const Container& ground) {
    if (pointsAt()) _target.panWith(ground);
}

// ---- It leads back

void NewGuide::pointBack() {
    // Starts one before the present row and stops at 0 without wrapping, though the index is
    // unsigned.
    for (size_t row = present(); row-- > 0;)
        if (_rows[row].isArrow()) return showArrow(row);
    showFrom(present());
}

void NewGuide::leadBack() {
    const bool wasToClose = _target.isAtCross();
    const bool isOver = _next >= _rows.size() && !interruptsTutorial();
    // Closing the window was the last thing to do, so the step is reported as done.
    if (wasToClose && isOver) return setGuidStep();
    if (wasToClose) return nextGuide();
    if (!_opener) {
        _next = 0;  // whoever goes on begins it anew
        return closeGuide();
    }
    _target.leadAnew();
    // A later step may have begun inside the opened window and lack the row that opens it. It is
    // put in front, so the player is first led to the window again.
    if (!behindOpener()) _rows.insert(_rows.begin(), *_opener);
    showArrow(behindOpener() - 1);
}

// ---- It covers the screen until somebody goes on

void NewGuide::cover() {
    // Wipes what the former row has left before a new one is shown or an answer is awaited. Ending
    // _waiting stops a pending timeout and also voids its tokens, so a new wait must be set up
    // after this call.
    _waitsForClick = _isHint = false;
    _target.forget();
    _pointer->hide();
    drawVeil(graphics(), DIMMING);
    if (!isOpen() && GameConfig.openNewGuide) {
        _dialog->updateHero();
        Global.game->topLayer->addChild(this);
    }
    _waiting.end();
}

void NewGuide::fullScreenMask() {
    cover();
    after(_waiting, TOO_LONG, [this] { closeGuide(); });
}

FollowUp::Refused NewGuide::awaitWindow() { return isInLesson() ? awaitReply() : FollowUp::Refused(); }

FollowUp::Refused NewGuide::awaitReply(bool closesWindow) {
    if (!UserData.inTutorial() || (!isInLesson() && !UIManager::openedWindows().empty())) return {};
    // Has to be read before cover() hides the arrow. It decides later whether there is something
    // to point at again.
    const bool pointed = (pointsAt() && !_isHint) || isOpening();
    cover();
    const Call giveBack = [=, this, waiting = _waiting.token(), next = _next] {
        // The timeout and the refusal share this callback. Once another row is shown, or the open
        // guide has been covered anew, whichever comes later does nothing.
        const bool hasGoneOn = _next != next || (isOpen() && !waiting);
        if (hasGoneOn) return;
        if (!pointed) return closeGuide();
        if (closesWindow) return pointBack();
        showFrom(present());
    };
    after(_waiting, TOO_LONG, giveBack);
    return giveBack;
}

FollowUp NewGuide::awaitNext(bool closesWindow) {
    if (!isInLesson()) return {};
    FollowUp then{.refused = awaitReply(closesWindow)};
    // The token is taken after awaitReply() has covered the screen, so it stands for that very
    // wait. If anything else has ended it, the answer moves nothing.
    then.done = [this, covered = _waiting.token()] {
        if (covered) _next < _rows.size() ? nextGuide() : closeGuide();
    };
    return then;
}

void NewGuide::closeGuide() {
    // Rows and _next are kept, so a later report from a screen can go on from here.
    graphics().clear();
    removeFromParent();
    _target.forget();
    _typewriter.stop();
    _waiting.end();
}

// ---- Beside the main lessons

bool NewGuide::inSideGuide() const {
    // These two are recorded in sideGuide as well, but do not hold back the hint at home.
    return sideGuide != SideGuide::none && sideGuide != SideGuide::turnBirth && sideGuide != SideGuide::newMapGuid;
}
bool NewGuide::end(SideGuide guide) {
    // Only the guide that is running can be ended, so a late or repeated call has no effect on
    // another one.
    if (sideGuide != guide) return false;
    sideGuide = SideGuide::none;
    return true;
}
bool NewGuide::asksFor(SideGuide guide, int arrow) const { return sideGuide == guide && _next == behindArrow(arrow); }
void NewGuide::obeyed(SideGuide guide, int arrow) {
    if (asksFor(guide, arrow)) nextGuide();
}
void NewGuide::finish(SideGuide guide) {
    if (end(guide)) nextGuide();
}
void NewGuide::obeyedAll(SideGuide guide) {
    constexpr int LAST = 1000;
    // 1000 exceeds the arrows of a lesson and therefore means "behind the last". The larger value
    // keeps it from going back to rows already shown.
    if (end(guide)) showFrom(std::max(_next, behindArrow(LAST)));
}
void NewGuide::giveUp(SideGuide guide) {
    if (end(guide)) endSideLesson();
}
void NewGuide::giveUp(int step) {
    if (_step == step) endSideLesson();
}

bool NewGuide::isMain() const { return _step <= UserData.newGuidTotal; }
bool NewGuide::interruptsTutorial() const { return !isMain() && UserData.inTutorial(); }

// The main lesson that it has interrupted begins anew once no window covers what that points at.
void NewGuide::endSideLesson() {
    closeGuide();
    if (!interruptsTutorial()) return;
    // Set up after closeGuide(), which ends _waiting. It counts frames without a break: one frame
    // with a window or in another scene starts again from 0. Beginning the step covers the screen
    // and thereby stops this loop.
    everyFrame(_waiting, [this, since = 0]() mutable {
        since = SceneType.curType == SceneType.MAIN && UIManager::openedWindows().empty() ? since + 1 : 0;
        if (since > GuideTarget::UNTIL_GONE) toStepGuide(UserData.newGuidIndex, 0, true);
    });
}

size_t NewGuide::behindArrow(int number) const {
    size_t behind = 0;
    for (size_t row = 0; row < _rows.size() && number; ++row) {
        if (!_rows[row].isArrow()) continue;
        // For words, arrow, words, arrow it gives 2 for number 1 and 4 for number 2. A higher
        // number stays at 4, and 0 gives 0.
        behind = row + 1;
        --number;
    }
    return behind;
}

// ---- A hint for whoever does nothing at home

void NewGuide::fingerBattle(bool slide) {
    const bool inEarlyWaves = UserData.maxWaveId > 7 && UserData.maxWaveId <= 20 && UserData.curWaveId != 8;
    // A hint that is already up does not count as teaching, so it can be renewed; a lesson on
    // screen keeps it away.
    const bool isTeaching = isOpen() && !_isHint;
    if (!inEarlyWaves || isTeaching || UserData.newGuidIndex >= UserData.newGuidTotal || inSideGuide() ||
        UIManager::hasOpenedPanel() || UserData.isInPve)
        return;
    Global.game->topLayer->addChild(this);
    _dialog->visible = _note->visible = false;
    graphics().clear();
    _pointer->pointAt({Global.GAME_WIDTH() - 100.0, 441, 88, 88}, GuidePointer::LEFT, slide);
    // Tells this arrow from one of a lesson: awaitReply() will not bring it back.
    _isHint = true;
}

void NewGuide::fingerBattleEnd() {
    GlobalRun::removeTimer(GlobalRun::TIMER_BATTLE);
    // The timer goes in any case, but the guide is taken down only if it shows the hint.
    if (!std::exchange(_isHint, false)) return;
    _dialog->visible = _note->visible = true;
    _pointer->hide();
    removeFromParent();
}

// ---- The server keeps the step

void NewGuide::setGuidStep() {
    if (_awaitsFirstWin || !UserData.inTutorial()) return;
    sideGuide = SideGuide::none;  // he has ignored it
    _pointer->hide();             // what it points at is done
    // The arrow is hidden before awaitReply() looks for it, so after a refusal the guide normally
    // closes instead of pointing at something done. The screen is covered before the request
    // leaves; the next step arrives in answered().
    send(CG_GuidMessage{.step = UserData.newGuidIndex}, wholeRun(), {.refused = awaitReply()});
    report();
}

void NewGuide::report() const { ReportManager::newGuidLogReport(_step, static_cast<int32_t>(_next) + 1); }

void NewGuide::endNewGuide() {
    if (UserData.inTutorial()) return;
    endsTutorial();
    closeGuide();
}

void NewGuide::reFreshReGuid() {
    constexpr int FOURTH = 3;
    _awaitsFirstWin = UserData.maxWaveId == 1;
    if (_awaitsFirstWin) return startFirstBattle();
    // A reference, so stepping on changes UserData itself. That can also pass the end of the
    // tutorial, hence the test after it.
    auto& step = UserData.newGuidIndex;
    if (SILENT_AT_LOGIN.contains(step)) return;
    if (OVER_AT_LOGIN.contains(step)) ++step;
    if (!UserData.inTutorial()) return;
    take(step, HALF_DONE_AT_LOGIN.contains(step) ? FOURTH : 0);
    _dialog->visible = false;  // it has said nothing yet
    nextGuide();
}

void NewGuide::startFirstBattle() {
    UIManager::showMask();
    send(CGWarStartMessage{.mapId = UserData.curMapId, .waveId = UserData.curWaveId}, wholeRun(),
         {.refused = [this](int feedback) {
             constexpr double PAUSE = 3000;
             // A lost request keeps the mask up and goes through the login check again, as the
             // first wave may have been won by then. Other refusals give the screen back.
             if (feedback == Feedback::LOST) return Session::askLater(sceneLife(), PAUSE, [this] { reFreshReGuid(); });
             UIManager::hideMask();  // he may try the sword
         }});
}

// The battle's end tells of it, or the player's state where that got no answer in time. He may be anywhere by then.
void NewGuide::beginAfterFirstWin() {
    if (!_awaitsFirstWin || UserData.maxWaveId == 1 || SceneType.curType != SceneType.MAIN) return;
    UIManager::clear();
    // Lowered before the step begins, since isInLesson() and setGuidStep() refuse while it stands.
    _awaitsFirstWin = false;
    if (!UserData.inTutorial()) return;
    toStepGuide(UserData.newGuidIndex);
    _target.passOver();  // the windows that he had opened are still leaving
}

namespace {

void beginStep(int32_t step) {
    auto& guide = NewGuide::getInstance();
    // Set first, because inTutorial() and endNewGuide() go by it. The restart drops rows that are
    // left from the old step.
    UserData.newGuidIndex = step;
    if (!UserData.inTutorial()) return guide.endNewGuide();
    guide.sideGuide = SideGuide::none;  // or its windows would lead on in this one
    guide.toStepGuide(step, 0, true);
}
void answered(const GC_GuidMessage& reply) {
    if (NewGuide::getInstance().sideGuide == SideGuide::none) return beginStep(reply.nextStep);
    UserData.newGuidIndex = reply.nextStep;  // the battle's end has begun another one meanwhile, which leads back here
    // The side lesson stays on screen, so the end is announced without closing the guide.
    if (!UserData.inTutorial()) endsTutorial();
}
void triggered(const GC_Guid_TriggerMessage& message) { beginStep(message.nextStep); }
// The role's step must lie ahead of the known one; hearing the same step again does not restart a
// lesson.
void toldAgain(const GC_Loading_RoleMessage& role) {
    // Anew: the answer that told the next step may have got lost. Else he has just come.
    if (Occasion.isAnew && !UserData.isInPve && UserData.inTutorial() && role.newGuidIndex > UserData.newGuidIndex)
        beginStep(role.newGuidIndex);
}
const OnReply<&answered> onAnswer;
const OnReply<&triggered> onTrigger;
const OnReply<&toldAgain> onRole;

}  // namespace
