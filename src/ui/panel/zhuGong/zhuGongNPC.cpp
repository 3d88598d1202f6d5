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
#include "ui/component/gameTextField.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "util/textStyle.h"

namespace {

constexpr double MOVE_SPEED = 2, FLY_SPEED = 5;  // pixels in a frame; the second when it has been sent
constexpr double DELAY_TIME = 3000;              // milliseconds between two idle moves
constexpr std::string_view RING = "ring";

}  // namespace

ZhuGongNPC::ZhuGongNPC() {
    onClick([this] { click(); });
}

bool ZhuGongNPC::isWalker() const { return RoleData.curXingXiangData().isWalkedRole(); }

void ZhuGongNPC::initUI() {
    const std::string& pic = RoleData.curXingXiangData().pic;
    if (pic != _pic) {
        if (_figure) removeChild(_figure);
        _pic = pic;
        _figure = ResourceManager::getMovieClip("Master_" + pic, "Master" + pic);
    }
    if (!_figure) return;
    if (_pic == "24") _figure->number("headVisible", 1);
    handCursor = true;
    addChild(_figure);
    initZhuGongPosition();
}

void ZhuGongNPC::initZhuGongPosition() {
    if (!isWalker()) return flySomewhere();
    _path.clear();
    const GridPoint start = CurrentMap.grid.getStartPoint();
    moveTo(Grid::middle(start));
    starPointMove(Grid::middle(CurrentMap.grid.getStartPoint()), false);
}

void ZhuGongNPC::starPointMove(Point target, bool fast, TalkPartner partner) {
    if (!_figure || _partner) return;
    if (isWalker() && (_isTalking || Grid::cellAt({x, y}) == Grid::cellAt(target))) return;
    setOut(target, fast, std::move(partner));
}

void ZhuGongNPC::setOut(Point target, bool fast, TalkPartner partner) {
    _pause.end();
    _speed = fast ? FLY_SPEED : MOVE_SPEED;
    _target = target;
    _partner = std::move(partner);
    _isMoving = true;
    face(target);
    if (isWalker()) walkTo(target);
    _figure->gotoAndPlay(isWalker() ? "walk" : "move");
    if (!_partner) return;
    _isTalking = true;
    selected(false);
}

void ZhuGongNPC::walkTo(Point target) {
    const GridPoint from = Grid::cellAt({x, y}), to = Grid::cellAt(target);
    const auto way = CurrentMap.grid.hasBarrier(from, to) ? CurrentMap.grid.findPath(from, to) : std::vector{to};
    _path.assign(way.begin(), way.end());
}

void ZhuGongNPC::move() {
    if (!_figure || !_isMoving) return;
    isWalker() ? walk() : fly();
}

void ZhuGongNPC::walk() {
    if (_path.empty()) return arriveWalking();  // there is no way
    const Point aim = Grid::middle(_path.front());
    if (wayTo(aim) >= _speed) return stepTo(aim, true);
    _path.pop_front();
    if (_path.empty()) arriveWalking();
}

void ZhuGongNPC::arriveWalking() {
    _figure->gotoAndStop(1);
    _isMoving = false;
    _partner ? meetPartner() : later(&ZhuGongNPC::initZhugong);
}

void ZhuGongNPC::fly() {
    if (wayTo(_target) > _speed) return stepTo(_target, false);
    _figure->gotoAndPlay("stand");
    _isMoving = false;
    _partner ? meetPartner() : later(&ZhuGongNPC::flySomewhere);
}

void ZhuGongNPC::flySomewhere() {
    constexpr double X_RANGE = 650, Y_RANGE = 400;
    const Point target{std::trunc(randomNumber() * X_RANGE + 140), std::trunc(randomNumber() * Y_RANGE + 100)};
    if (_figure && !_partner) setOut(target, false, {});
}

double ZhuGongNPC::wayTo(Point aim) const { return std::hypot(aim.x - x, aim.y - y); }

void ZhuGongNPC::stepTo(Point aim, bool faceIt) {
    const double part = _speed / wayTo(aim);
    if (faceIt) scaleX = aim.x > x ? 1 : -1;
    moveTo({x + (aim.x - x) * part, y + (aim.y - y) * part});
}

void ZhuGongNPC::face(Point target) {
    if (target.x != x && target.y != y) scaleX = target.x > x ? 1 : -1;
}

void ZhuGongNPC::meetPartner() {
    scaleX = _partner.mirrored ? -1 : 1;
    const Call talk = _partner.talk;  // its last line ends the conversation
    talk();
}

void ZhuGongNPC::later(void (ZhuGongNPC::*step)()) {
    after(_pause, DELAY_TIME, [this, step] { (this->*step)(); });
}

void ZhuGongNPC::initZhugong() {
    _pause.end();
    _partner = {};
    _isTalking = false;
    hush();
    starPointMove(Grid::middle(CurrentMap.grid.getStartPoint()), false);
}

void ZhuGongNPC::selected(bool on) {
    RoleData.isSelected = on;
    on ? effect(RING, Effect::glow(0xFEEF00)) : removeEffect(RING);
}

void ZhuGongNPC::click() {
    if (_isTalking) return;
    selected(true);
    if (_isPrompting || GlobalVarData.zhuGongIconOpen) return;
    _isPrompting = true;
    const bool regional = GameConfig.platform == PlatformParamState::XIN_MA;
    startTalking(getString(regional ? "zhu_gong_open_prompt_xinma" : "zhu_gong_open_prompt"));
}

void ZhuGongNPC::startTalking(std::string_view html) {
    hush();
    _bubble = ResourceManager::getMovieClip("DialogBg", "npcWalk");
    if (!_bubble) {
        _isPrompting = false;
        if (_partner) after(_speech, DELAY_TIME, Call(_partner.talk));
        return;
    }
    const auto words = make<GameTextField>();
    words->defaultTextFormat(TextStyle::getTextFormat(0, 11, false, "center"));
    words->wordWrap(true);
    words->width(_bubble->width() - 16);
    words->moveTo({8, 8});
    _bubble->mouseEnabled = _bubble->mouseChildren = false;
    _bubble->moveTo(Point{x + 25, y - 65});
    battlefield().effectLayer->addChild(_bubble);
    _bubble->on("say", _speech, [this, words, html = std::string(html)] {
        words->myHtmlText(html);
        _bubble->addChild(words);
    });
    _bubble->on("sayEnd", _speech, [this, words] {
        _isPrompting = false;
        words->removeFromParent();
    });
    _bubble->on("playEnd", _speech, [this] {
        const Call talk = _partner.talk;
        hush();
        if (talk) talk();
    });
    _bubble->gotoAndPlay(1);
}

void ZhuGongNPC::hush() {
    _speech.end();
    _isPrompting = false;
    if (const auto gone = std::exchange(_bubble, {})) gone->removeFromParent();
}

void ZhuGongNPC::clear() {
    _pause.end();
    _partner = {};
    _isTalking = _isMoving = false;
    _path.clear();
    hush();
}
