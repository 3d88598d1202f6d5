#include "ui/common/guideTarget.h"

#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/stageContainer.h"
#include "globals/userData.h"
#include "runtime/graphics.h"
#include "ui/face/faceLayer.h"
#include "ui/face/fightButton.h"
#include "ui/face/loginButtons.h"
#include "ui/face/taskButton.h"
#include "ui/kit/panel.h"
#include "ui/kit/shell.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"

namespace {

constexpr double ICON = 50;

const DisplayObject* under(const GuidePointer& arrow) { return Global.stage->stage.under(arrow.circle()); }

bool canBePressed(const DisplayObject* control) {  // as the pointer tells by its hand
    while (control && !control->handCursor) control = control->parent();
    return control;
}

bool isAtIcon(const DisplayObject* target) { return target && shell<FaceLayer>().contains(*target); }

bool isAtWindow(const DisplayObject* target) {  // which may still slide in or away
    return target && Global.game->panelLayer->contains(*target);
}

bool hasItsPlace(const DisplayObject* target) {
    if (!target || !target->handCursor) return false;
    return !isAtIcon(target) || shell<LoginButtons>().contains(*target) || shell<TaskButton>().contains(*target) ||
           dynamic_cast<const FightButton*>(target->parent());
}

}  // namespace

GuideTarget::GuideTarget(Container& lesson, GuidePointer& arrow) : _lesson(lesson), _arrow(arrow) {
    for (const auto moved : {GameEvent::SCENE_CHANGED, GameEvent::HOME_CHANGED})
        EventManager::addEventListener(moved, _life, [this] { appear(); });
}

void GuideTarget::follow(int scene, Place mayBe, size_t row) {
    constexpr double PAUSE = 250;
    forget();
    _scene = scene;
    _mayBe = mayBe;
    _row = row;
    if (isInside()) _windows = UIManager::openedIds();
    appear();
    after(_following, PAUSE, [this] {
        _lesson.graphics().clear();  // from then on he can use what lies beneath
        if (_mayBe != atHome && !isCovered()) _windows = UIManager::openedIds();
        Global.stage->stage.on(mouse::DOWN, _following, [this](const Event& press) { notePress(press); });
        everyFrame(_following, [this] { look(); });
    });
}

void GuideTarget::forget() {
    _following.end();
    _scene = {};
    _isPassedOver = false;
    _windows.clear();
    _goneFor = 0;
    _otherIcon = {};
    appear();
}

bool GuideTarget::appear() {
    return _lesson.visible = !UserData.isFriendHome && (!_scene || _scene == SceneType.curType);
}

bool GuideTarget::isCovered() const {  // by the mask behind a window, or by one that is a mask itself
    const auto* const target = under(_arrow);
    return target && (target == UIManager::gameMask() || dynamic_cast<const BasePanel*>(target));
}
bool GuideTarget::isInWindow() const { return !isCovered() && isAtWindow(under(_arrow)); }

void GuideTarget::look() {
    const auto opened = isInWindow() ? UIManager::openedIds() : UIManager::openedWindows();
    const auto areKnown = [&] {
        return std::ranges::all_of(opened, [this](uint32_t id) { return std::ranges::count(_windows, id) > 0; });
    };
    const bool isHere = appear();
    const bool comesLate = _mayBe == inLateWindow && !_isPassedOver;
    if (!isInside() && !opened.empty() && isInWindow() && (comesLate || areKnown())) {
        _seen[_row] = std::ranges::any_of(
            opened, [this](uint32_t id) { return UIManager::getPanelByID(id)->closesWith(*under(_arrow)); });
        _windows = opened;
    }
    const bool isGone = isInside() && opened.empty();
    _lesson.visible = isHere && !isGone && areKnown();
    _goneFor = isHere && isGone ? _goneFor + 1 : 0;
    if (_goneFor > UNTIL_GONE) left();
}

void GuideTarget::notePress(const Event& press) {
    const bool isInOtherWindow = !_lesson.visible && !shell<FaceLayer>().contains(*press.target);
    if (isInOtherWindow || !_arrow.visible) return;
    _isPassedOver = isAside(press);
    if (_isPassedOver || isInside() || isInWindow()) return;
    // Another place on the map will do as well, but only where the arrow stands at one: else he would be led back to
    // bare ground.
    const bool isThere = isAtArrow(press);
    if (canBePressed(under(_arrow)) || (isThere && canBePressed(press.target)))
        pressed();
    else if (isThere)
        atNothing();
}

bool GuideTarget::isAtArrow(const Event& press) const {
    return distance(_lesson.toLocal(press.stagePoint), _lesson.toLocal(_arrow.circle())) <= ICON;
}

bool GuideTarget::isAside(const Event& press) {
    if (shell<FaceLayer>().contains(*press.target)) return isAtOtherIcon(press);
    const bool isInGame = !isAtWindow(press.target);  // as a place for a tower is
    return isAtIcon(under(_arrow)) || (isInGame && (isInside() || isAtWindow(under(_arrow))));
}

// Towers, the battle, the tasks and the first gifts have their places, but other icons may stand elsewhere than the
// table says: who presses the same again means it.
bool GuideTarget::isAtOtherIcon(const Event& press) {
    if (isAtArrow(press)) return false;
    const Point at = _lesson.toLocal(press.stagePoint);
    const auto before = std::exchange(_otherIcon, at);
    return hasItsPlace(press.target) || hasItsPlace(under(_arrow)) || !before || distance(*before, at) > ICON;
}

void GuideTarget::panWith(const Container& ground) {
    const auto* const house = under(_arrow);
    if (!house || !ground.contains(*house)) return;
    const Point apart{_arrow.x - ground.x, _arrow.y - ground.y};
    everyFrame(_following, [=, this, &ground] { _arrow.moveTo({ground.x + apart.x, ground.y + apart.y}); });
}
