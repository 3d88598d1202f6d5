#include "ui/common/newGuide.h"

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
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/globalRun.h"
#include "ui/face/faceLayer.h"
#include "ui/kit/veil.h"
#include "ui/scene/sceneManager.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"
#include "util/purse.h"

namespace {

constexpr double DIMMING = 0.45, TOO_LONG = 10'000, LOOK_AROUND = 4000;
constexpr int NOTE = 2;          // the words stand in the small note
constexpr int LAST_ON_OGP = 12;  // that platform ends the tutorial here

void endsTutorial() { EventManager::dispatchEvent(GameEvent(GameEvent::NEW_GUIDE, true)); }

}  // namespace

NewGuide::NewGuide() {
    for (const Ref<DisplayObject>& child :
         {Ref<DisplayObject>(_dialog), Ref<DisplayObject>(_note), Ref<DisplayObject>(_pointer)})
        addChild(child);
    _note->visible = false;
    onClick([this] { clicked(); });
    for (const auto moved : {GameEvent::SCENE_CHANGED, GameEvent::HOME_CHANGED})
        EventManager::addEventListener(moved, _life, [this] { pointInto(_pointsInto); });
}

void NewGuide::toStepGuide(int step, int row, bool restart) {
    _stepIndex = step;
    if (!restart && _stepNum < _rows.size()) return nextGuide();
    fullScreenMask();
    take(step, row);
    if (_rows.empty()) return closeGuide();
    if ((step == 13 || step == 14) && row == 0)
        after(_life, LOOK_AROUND, [this] { nextGuide(); });
    else
        nextGuide();
}

void NewGuide::take(int step, int row) {
    const auto* rows = newGuide().find(step);
    _rows = rows ? *rows : std::vector<NewGuideTemplateData>();
    _stepNum = static_cast<size_t>(row);
}

void NewGuide::goOn() {
    if (UserData.inTutorial() && !_pressedAside) nextGuide();
}

void NewGuide::nextGuide() {
    if (GameParam.pf == PlatformParam.PF_OGP && UserData.newGuidIndex >= LAST_ON_OGP) {
        endsTutorial();
        return closeGuide();
    }
    if (_stepNum >= _rows.size()) {
        if (UserData.newGuidIndex >= UserData.newGuidTotal) return endNewGuide();
        return toStepGuide(UserData.newGuidIndex);
    }
    fullScreenMask();
    _masked.end();
    const auto row = _rows[_stepNum++];
    ReportManager::newGuidLogReport(_stepIndex, static_cast<int32_t>(_stepNum));
    show(row);
}

void NewGuide::pointBack() {
    for (size_t row = std::max<size_t>(_stepNum, 1) - 1; row-- > 0;) {
        if (!_rows[row].guideTxt.empty()) continue;
        const bool hasWords = row && !_rows[row - 1].guideTxt.empty();
        _stepNum = row - hasWords;
        return nextGuide();
    }
}

void NewGuide::show(const NewGuideTemplateData& row) {
    const Point place{double(row.wordX), double(row.wordY)};
    _dialog->moveTo(place);
    _dialog->showSign(false);
    if (!row.guideTxt.empty() && row.dialogBgIndex == NOTE) {
        _dialog->visible = false;
        _note->visible = true;
        _note->moveTo(place);
        _note->update(row.guideTxt);
        undim();
        if (!wouldRepeat()) nextGuide();
    } else if (!row.guideTxt.empty()) {
        _note->visible = false;
        _dialog->visible = true;
        say(row);
    } else {
        const double moved = _stepIndex == 5 && _stepNum == 8 ? 235 : 0;  // the button has made room since
        _pointer->pointAt({row.x + moved, double(row.y), double(row.width), double(row.height)}, row.direction);
        undim();
    }
}

void NewGuide::pointInto(std::optional<int> scene) {
    _pointsInto = scene;
    visible = !UserData.isFriendHome && (!scene || scene == SceneType.curType);
}

// The window that an earlier arrow had him open may come late, and this one points into it.
bool NewGuide::followsAnArrow() const {
    const auto isArrow = [](const auto& row) { return row.guideTxt.empty(); };
    return std::ranges::count_if(std::span(_rows).first(_stepNum), isArrow) > 1;
}

void NewGuide::notePress(const Event& press) {
    constexpr double ICON = 50;
    if (!visible || !_pointer->visible) return;  // within a window that covers the arrow
    _pressedAside = press.target && shell<FaceLayer>().contains(*press.target) &&
                    distance(toLocal(press.stagePoint), toLocal(_pointer->circle())) > ICON;
}

void NewGuide::undim() {  // from then on the player can use what lies beneath
    pointInto(_stepIndex <= UserData.newGuidTotal ? SceneType.MAIN : SceneType.curType);
    Global.stage->stage.on(mouse::DOWN, _pointing, [this](const Event& press) { notePress(press); });
    after(_pointing, 250, [this] {
        graphics().clear();
        if (UIManager::hasOpenedPanel() || followsAnArrow()) return;
        everyFrame(_pointing, [this] {  // a window that he opens instead covers what it points at
            pointInto(_pointsInto);
            visible = visible && !UIManager::hasOpenedPanel();
        });
    });
}

void NewGuide::say(const NewGuideTemplateData& row) {
    const std::string letters = _dialog->getText(row.guideTxt);
    _typewriter.type(
        letters, [this](std::string_view typed) { _dialog->update(typed); },
        [this, html = row.guideTxt] {
            _dialog->htmlText(html);
            _dialog->showSign(true);
            said();
        });
}

bool NewGuide::isLastWord() const { return _stepNum >= _rows.size() && UserData.newGuidIndex >= UserData.newGuidTotal; }

void NewGuide::said() {
    const bool talksOn = _stepNum < _rows.size() && !_rows[_stepNum].guideTxt.empty();
    _waitsForClick = talksOn || isLastWord();
    if (_waitsForClick) return;
    if (wouldRepeat())
        closeGuide();
    else
        nextGuide();
}

// A step that gives the player nothing to press would say the same for ever.
bool NewGuide::wouldRepeat() const {
    const bool isIdle = std::ranges::none_of(_rows, [](const auto& row) { return row.guideTxt.empty(); });
    return isIdle && _stepNum >= _rows.size() && _stepIndex == UserData.newGuidIndex && UserData.inTutorial();
}

void NewGuide::clicked() {
    if (!std::exchange(_waitsForClick, false)) return;
    if (!isLastWord()) return nextGuide();
    sendOnly(CG_GuidMessage{.step = UserData.newGuidIndex});  // or the next start would say it once more
    UserData.newGuidIndex = UserData.newGuidTotal + 1;
    endNewGuide();
}

void NewGuide::fullScreenMask() {
    _waitsForClick = _isFingerRect = _pressedAside = false;
    pointInto({});
    _pointing.end();
    _pointer->hide();
    drawVeil(graphics(), DIMMING);
    if (!isOpen() && GameConfig.openNewGuide) {
        _dialog->updateHero();
        Global.game->topLayer->addChild(this);
    }
    _masked.end();
    after(_masked, TOO_LONG, [this] { closeGuide(); });
}

void NewGuide::awaitWindow() {
    if (UserData.inTutorial() && !_pressedAside) fullScreenMask();
}

Answer::Refused NewGuide::awaitReply(bool closesWindow) {
    if (!UserData.inTutorial() || (_pressedAside && UIManager::hasOpenedPanel())) return {};
    const bool pointed = pointsAt() && !_isFingerRect;
    fullScreenMask();
    return [=, this, mask = _masked.token(), row = _stepNum] {
        const bool hasGoneOn = _stepNum != row || (isOpen() && !mask);
        if (hasGoneOn) return;
        if (!pointed) return closeGuide();
        if (closesWindow) return pointBack();
        --_stepNum;
        nextGuide();
    };
}

void NewGuide::setGuidStep() {
    if (UserData.maxWaveId <= 1 || !UserData.inTutorial()) return;
    _pointer->hide();  // what it points at is done
    send(CG_GuidMessage{.step = UserData.newGuidIndex}, wholeRun(), {.refused = awaitReply()});
    report();
}

void NewGuide::windowIsDone() {
    if (!_pressedAside) setGuidStep();
}

void NewGuide::closeGuide() {
    _pressedAside = false;
    graphics().clear();
    removeFromParent();
    pointInto({});
    _typewriter.stop();
    _pointing.end();
    _masked.end();
}

void NewGuide::endNewGuide() {
    if (UserData.inTutorial()) return;
    endsTutorial();
    closeGuide();
}

void NewGuide::reFreshReGuid() {
    auto& step = UserData.newGuidIndex;
    const auto isOne = [&](std::initializer_list<int> steps) { return std::ranges::count(steps, step) > 0; };
    if (UserData.maxWaveId == 1) {
        UIManager::showMask();
        send(CGWarStartMessage{.mapId = UserData.curMapId, .waveId = UserData.curWaveId}, wholeRun(),
             {.refused = [this](int feedback) {
                 constexpr double PAUSE = 3000;
                 if (feedback == Answer::LOST) return after(sceneLife(), PAUSE, [this] { reFreshReGuid(); });
                 UIManager::hideMask();  // he may try the sword
             }});
        return;
    }
    if (isOne({9, 11})) return;
    if (isOne({6, 16, 22})) ++step;
    if (!UserData.inTutorial()) return;
    take(step, isOne({10, 12, 15, 18}) ? 3 : 0);
    _stepIndex = step;
    nextGuide();
}

std::optional<Point> NewGuide::pointsAt() const {
    return isOpen() && visible && _pointer->visible ? std::optional(_pointer->circle()) : std::nullopt;
}

void NewGuide::report() const { ReportManager::newGuidLogReport(_stepIndex, static_cast<int32_t>(_stepNum) + 1); }

void NewGuide::fingerBattle(bool slide) {
    const bool inEarlyWaves = UserData.maxWaveId > 7 && UserData.maxWaveId <= 20 && UserData.curWaveId != 8;
    const bool isTeaching = isOpen() && !_isFingerRect;
    if (!inEarlyWaves || isTeaching || UserData.newGuidIndex >= UserData.newGuidTotal || inSideGuide() ||
        UIManager::hasOpenedPanel() || UserData.isInPve)
        return;
    Global.game->topLayer->addChild(this);
    _dialog->visible = _note->visible = false;
    graphics().clear();
    _pointer->pointAt({Global.GAME_WIDTH() - 100.0, 441, 88, 88}, GuidePointer::LEFT, slide);
    _isFingerRect = true;
}

void NewGuide::fingerBattleEnd() {
    GlobalRun::removeTimer(GlobalRun::TIMER_BATTLE);
    if (!std::exchange(_isFingerRect, false)) return;
    _dialog->visible = _note->visible = true;
    _pointer->hide();
    removeFromParent();
}

namespace {

void goOn(int32_t step) {
    UserData.newGuidIndex = step;
    if (UserData.inTutorial())
        NewGuide::getInstance().toStepGuide(step, 0, true);
    else
        NewGuide::getInstance().endNewGuide();
}
void answered(const GC_GuidMessage& reply) { goOn(reply.nextStep); }
void triggered(const GC_Guid_TriggerMessage& message) { goOn(message.nextStep); }
void toldAgain(const GC_Loading_RoleMessage& role, const PurseAsked& asked) {
    const bool isAfterLoss = asked.changes >= 0;  // and the next step was in what got lost; else he has just come
    if (isAfterLoss && !UserData.isInPve && UserData.inTutorial() && role.newGuidIndex > UserData.newGuidIndex)
        goOn(role.newGuidIndex);
}
const OnReply<&answered> onAnswer;
const OnReply<&triggered> onTrigger;
const OnReply<&toldAgain> onRole;

}  // namespace
