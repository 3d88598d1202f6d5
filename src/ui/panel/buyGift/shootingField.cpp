/*
 * Runs a game of three arrows at a wandering figure. start() resets the score, swaps the cursor
 * for a crosshair and sets the hero walking; each click goes through shoot() and land(), and the
 * third landing stops the game and reports the score. Listeners and tweens hang on _game, so
 * stop() ends them together.
 */
#include "ui/panel/buyGift/shootingField.h"

#include <cmath>

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/utils/tween.h"
#include "runtime/graphics.h"

namespace {

constexpr Point HERO_REST{400, 320}, BOW{244, 412};
constexpr int ARROWS = 3;

// Edges that merely touch do not count: a box from 0 to 10 misses one that begins at 10.
bool overlap(const Box& a, const Box& b) {
    return a.x < b.right() && b.x < a.right() && a.y < b.bottom() && b.y < a.bottom();
}

}  // namespace

ShootingField::ShootingField(std::function<void(int)> finished) : _finished(std::move(finished)) {
    picture("BuyGift_field", {244, 121}, {300, 300});
    const auto target = put(make<View>(), {});
    // An invisible fill that gives the view an area to click; the clips above it ignore the mouse
    // so that clicks reach it.
    target->graphics().beginFill(0, 0);
    target->graphics().rect({244, 121, 300, 300});
    target->onClick([this] { shoot(); });
    _hero = clip({"BuyGiftHero", "BuyGiftEffect"});
    _arrow = clip({"BuyGift_Arrow", "BuyGiftEffect"});
    _crosshair = clip({"BuyGift_Crosshairs", "BuyGiftEffect"});
    for (const auto& one : {_hero, _arrow, _crosshair}) one->mouseEnabled = one->mouseChildren = false;
    stop();
}

void ShootingField::start() {
    _arrows = _score = 0;
    _canShoot = _crosshair->visible = Global.stage->stage.cursorHidden = true;
    const auto aim = [this] { _crosshair->moveTo(mousePoint()); };
    aim();
    for (const auto type : {mouse::MOVE, mouse::DOWN})
        Global.stage->stage.on(type, _game, aim);  // a finger only presses
    walk();
}

void ShootingField::stop() {
    _game.end();
    // Must be read before the crosshair is hidden: the cursor is given back only if a game had
    // taken it.
    if (_crosshair->visible) Global.stage->stage.cursorHidden = false;
    _canShoot = _crosshair->visible = _arrow->visible = false;
    _hero->moveTo(HERO_REST);
    _hero->gotoAndPlay("stand");
}

void ShootingField::walk() {
    constexpr double SPEED = 40;
    const Point to{270 + 230 * randomNumber(), 260 + 140 * randomNumber()};
    // The longer of the two axes sets the time: from 400,320 to 300,350 it is 100 / 40 = 2.5. The
    // floor of 1 keeps the time above zero when the new place is almost the old one.
    const double distance = std::trunc(std::max(std::abs(to.x - _hero->x), std::abs(to.y - _hero->y)));
    _hero->scaleX = to.x > _hero->x ? -1 : 1;
    _hero->gotoAndPlay("move");
    tween(_game, *_hero, std::max(distance, 1.0) / SPEED,
          {.x = to.x, .y = to.y, .ease = ease::linear, .end = [this] { walk(); }});
}

void ShootingField::shoot() {
    // Allows one arrow in the air at a time; land() gives the next shot free.
    if (!std::exchange(_canShoot, false)) return;
    ++_arrows;
    _arrow->moveTo(BOW);
    _arrow->visible = true;
    tween(_game, *_arrow, 0.1,
          {.x = _crosshair->x, .y = _crosshair->y, .ease = ease::linear, .end = [this] { land(); }});
}

void ShootingField::land() {
    // Measured first, before the hit movie changes the hero's pose.
    const int points = pointsOfHit();
    _score += points;
    if (points) _hero->gotoAndPlay("hit");
    _arrow->visible = false;
    _canShoot = true;
    if (_arrows < ARROWS) return;
    // The score outlives stop(), and the field is already at rest when the callback runs.
    stop();
    _finished(_score);
}

int ShootingField::pointsOfHit() const {
    const auto* const tip = _arrow->child("arrow");
    // Tried from the highest down, so an arrow touching both head and body earns 5.
    for (const auto& [name, points] : {std::pair{"head", 5}, {"body", 4}, {"leg", 3}})
        if (const auto* const part = _hero->child(name);
            tip && part && overlap(tip->boundsIn(*this), part->boundsIn(*this)))
            return points;
    return 0;
}
