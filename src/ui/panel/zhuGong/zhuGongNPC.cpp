/*
 * Moves the lord about the map, on foot or in flight depending on his form, and lets him talk.
 * initUI() loads his figure, dress() puts it on, and setOut() starts a way that move() follows
 * frame by frame until arrive(). Without a partner he then pauses and sets out again; with one he
 * begins the talk instead. _partner and _isTalking hold back idle moves until initZhugong() or
 * clear() resets them.
 */
#include "ui/panel/zhuGong/zhuGongNPC.h"

#include <cmath>

#include "base/clock.h"
#include "base/lang.h"
#include "com/zolt/frame.h"
#include "com/zolt/manager/resourceManager.h"
#include "globals/gameConfig.h"
#include "globals/globalVarData.h"
#include "globals/platformParam.h"
#include "globals/roleData.h"
#include "ui/common/loadRun.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/units/depthOrder.h"
#include "ui/units/lordAndTown.h"

namespace {

constexpr double MOVE_SPEED = 2, FLY_SPEED = 5;  // pixels in a frame; the second when it has been sent
constexpr double DELAY_TIME = 3000;              // milliseconds between two idle moves

}  // namespace

ZhuGongNPC::ZhuGongNPC() {
    onClick([this] { click(); });
}

bool ZhuGongNPC::isWalker() const { return RoleData.curXingXiangData().isWalkedRole(); }

void ZhuGongNPC::initUI() {
    const std::string& pic = RoleData.curXingXiangData().pic;
    // The same figure need not be loaded again; he is just placed anew.
    if (pic == _pic && _figure) return initZhuGongPosition();
    _pic = pic;
    removeChild(std::exchange(_figure, {}));
    // Ends the former load, so that a late figure of the old form does not get dressed.
    _dressing.end();
    LoadRun::load(
        _dressing, {{"zhugongMc/Master" + pic}}, [this] { dress(); }, false);
}

void ZhuGongNPC::dress() {
    _figure = ResourceManager::getMovieClip("Master_" + _pic, "Master" + _pic);
    if (!_figure) {
        if (_partner && _isMoving) arrive();  // who waits for him must not wait for a figure that never comes
        return;
    }
    if (_pic == "24") _figure->number("headVisible", 1);
    handCursor = true;
    addChild(_figure);
    // On his way to a partner or with him, the lord keeps his place and his way; a new start
    // position would break off the meeting.
    if (_partner) return pose();
    initZhuGongPosition();
}

void ZhuGongNPC::initZhuGongPosition() {
    if (!isWalker()) return flySomewhere();
    _way.stop();
    const GridPoint start = CurrentMap.grid.getStartPoint();
    moveTo(Grid::middle(start));
    starPointMove(Grid::middle(CurrentMap.grid.getStartPoint()), false);
}

void ZhuGongNPC::starPointMove(Point target, bool fast, TalkPartner partner) {
    // A way to a partner is not interrupted by another, and a walker in talk stays where he is. A
    // walker without a partner also does not set out for the cell he stands in.
    if (!_figure || _partner || (isWalker() && _isTalking)) return;
    if (isWalker() && !partner && Grid::cellAt({x, y}) == Grid::cellAt(target)) return;
    setOut(target, fast, std::move(partner));
}

void ZhuGongNPC::setOut(Point target, bool fast, TalkPartner partner) {
    // Ends the waiting idle step, which would otherwise send him off again in the middle of this
    // way.
    _pause.end();
    _speed = fast ? FLY_SPEED : MOVE_SPEED;
    _partner = std::move(partner);
    _isMoving = true;
    face(target);
    if (isWalker())
        _way.walk({x, y}, target);
    else
        _way.fly(target);
    pose();
    if (!_partner) return;
    // Counts as talking from the moment he sets out, so clicks are ignored on the way too.
    _isTalking = true;
    UnitsManager::selectLord(false);
}

void ZhuGongNPC::move() {
    if (!_figure || !_isMoving) return;
    if (isWalker() && _way.goesOn()) scaleX = _way.leadsRightFrom(x) ? 1 : -1;
    const double before = y;
    if (!_way.step(*this, _speed)) arrive();
    // Units are ordered by depth, so a change of height calls for a new order; a purely sideways
    // step does not.
    if (y != before) UnitsManager::markUnitOrder();
}

void ZhuGongNPC::arrive() {
    _isMoving = false;
    pose();
    if (_partner) return meetPartner();
    // The next idle move, a new walk or a new flight, follows after the pause. A meeting returns
    // before this and plans none.
    later(isWalker() ? &ZhuGongNPC::initZhugong : &ZhuGongNPC::flySomewhere);
}

void ZhuGongNPC::pose() {
    if (!_figure) return;
    // A standing walker rests on the first frame, while a flyer keeps playing even when he hovers.
    if (isWalker() && !_isMoving)
        _figure->gotoAndStop(1);
    else
        _figure->gotoAndPlay(isWalker() ? "walk" : _isMoving ? "move" : "stand");
}

void ZhuGongNPC::flySomewhere() {
    constexpr double X_RANGE = 650, Y_RANGE = 400;
    // Whole pixels within the area: 0.5 twice gives 465 and 300.
    const Point target{std::trunc(randomNumber() * X_RANGE + 140), std::trunc(randomNumber() * Y_RANGE + 100)};
    if (_figure && !_partner) setOut(target, false, {});
}

void ZhuGongNPC::face(Point target) {
    // A way straight along one axis keeps the present facing.
    if (target.x != x && target.y != y) scaleX = target.x > x ? 1 : -1;
}

void ZhuGongNPC::meetPartner() {
    scaleX = _partner.mirrored ? -1 : 1;
    // Copied, because ending the talk empties _partner, and the function must outlive that while
    // it runs.
    const Call talk = _partner.talk;  // its last line ends the conversation
    talk();
}

void ZhuGongNPC::later(void (ZhuGongNPC::*step)()) {
    after(_pause, DELAY_TIME, [this, step] { (this->*step)(); });
}

void ZhuGongNPC::initZhugong() {
    _pause.end();
    // Both are reset before the new walk, which starPointMove() would refuse otherwise.
    _partner = {};
    _isTalking = false;
    hush();
    starPointMove(Grid::middle(CurrentMap.grid.getStartPoint()), false);
}

void ZhuGongNPC::click() {
    if (_isTalking) return;
    UnitsManager::selectLord(true);
    // A second prompt waits until the first has been said; the lord is selected all the same.
    if (_isPrompting || GlobalVarData.zhuGongIconOpen) return;
    _isPrompting = true;
    const bool regional = GameConfig.platform == PlatformParamState::XIN_MA;
    startTalking(getString(regional ? "zhu_gong_open_prompt_xinma" : "zhu_gong_open_prompt"));
}

void ZhuGongNPC::startTalking(const std::string& html) {
    _bubble.say(*battlefield().effectLayer, Point{x + 25, y - 65}, html,
                {.said = [this] { _isPrompting = false; }, .over = _partner.talk});
}

void ZhuGongNPC::hush() {
    _bubble.hush();
    _isPrompting = false;
}

// Stops the way and the planned step and forgets the partner, but keeps the figure, so initUI()
// can use it again for the same form.
void ZhuGongNPC::clear() {
    _pause.end();
    _partner = {};
    _isTalking = _isMoving = false;
    _way.stop();
    hush();
}
