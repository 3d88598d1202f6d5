/*
 * Carries one shot to its monster and counts the harm. init() copies the data and takes hold of
 * the target, run() starts the flight that the kind asks for, and each flight ends in hit(), whose
 * clips call countHarm() at their realFire event. When the clip is over, finish() frees the target
 * and removes the bullet. Tweens, timers and listeners are tied to _life, so that clear() can stop
 * them; after it _data and _target are empty, which code that follows a harm has to check.
 */
#include "ui/units/bullet.h"

#include <cmath>
#include <numbers>

#include "base/clock.h"
#include "com/zolt/frame.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/utils/bezierUtil.h"
#include "com/zolt/utils/gameTween.h"
#include "com/zolt/utils/mathUtil.h"
#include "data/role.h"
#include "globals/globalVarData.h"
#include "ui/buff/buffManager.h"
#include "ui/kit/playOnce.h"
#include "ui/map/ownField.h"
#include "ui/units/monster.h"
#include "ui/units/monsterManager.h"
#include "ui/units/unitQueries.h"

namespace {

constexpr double BODY = -20;  // over the feet, where a curved shot hits

Point placeOf(const DisplayObject& unit) { return {unit.x, unit.y}; }

// The row that says which word a hit may call out.
const BuildingTemplateData* rowOf(const BulletVo& shot) {
    // Without an attType the shot is a tower's and is looked up by towerCode. Otherwise its id is
    // looked up, in one table for 1000 and in another for the rest.
    if (!shot.attType) return buildingData().find(shot.towerCode);
    return (shot.attType == 1000 ? roleBuildNData() : roleBuildSData()).find(shot.id);
}

}  // namespace

Bullet::Bullet(BulletKind kind) : isOpenPve(kind.alwaysShown || GlobalVarData.isOpenPveEffect), _kind(std::move(kind)) {
    mouseEnabled = mouseChildren = false;
}

void Bullet::init(const BulletVo& data) {
    _data = data;
    _target = data.target.lock();
    // These two kinds begin on the monster itself. If it is already gone, they stay at the start
    // point and run() does nothing.
    const bool isThere = _kind.shot.flight == Shot::STRIKE || _kind.shot.flight == Shot::TRAIL;
    moveTo(isThere && _target ? placeOf(*_target) : data.startPoint);
}

void Bullet::run() {
    // The flag lets only the first call with a target start a flight, so that calling run() again
    // does not start a second.
    if (!_target || std::exchange(_started, true)) return;
    switch (_kind.shot.flight) {
        case Shot::STRIKE:
            return hit();
        case Shot::TRAIL:
            return leaveTrail();
        case Shot::CURVED:
            return flyCurve();
        default:
            fly();
    }
}

Bullet::Source Bullet::towerClip(std::string_view part, const std::string& key) const {
    return {std::string(part) + key, _data->attType ? "roleTower" : "tower" + std::to_string(_data->towerLv)};
}
Bullet::Source Bullet::ownClip(std::string_view part, const std::string& towerKey) const {
    if (_kind.pictures.empty()) return towerClip(part, towerKey);
    return {std::string(part) + _kind.pictures, _kind.domain()};
}

// --------------------------------------------------------------------------------------------------------- on its way

void Bullet::showFlying() {
    const auto [symbol, domain] = ownClip("Bullet", _data->bulletKey);
    _flying = ResourceManager::getMovieClip(symbol, domain);
    if (_flying) addChild(_flying);
}

void Bullet::fly() {
    const Shot& shot = _kind.shot;
    Point aim = placeOf(*_target);
    if (shot.flight == Shot::AIMED) aim.y = std::trunc(aim.y - 10);
    const Point way = aim - placeOf(*this);
    const double seconds = std::hypot(way.x, way.y) / shot.speed;
    showFlying();
    if (_flying) {
        _flying->rotation = std::atan2(way.y, way.x) * 180 / std::numbers::pi + 180;  // it looks to the left
        // The half turn for a shot to the right would leave the picture upside down, so it is
        // mirrored. The shrinking below multiplies by this sign to keep it.
        if (shot.flips && way.x > 0) _flying->scaleY = -1;
        if (shot.shrinks != 1)
            GameTween::toNew(_life, *_flying, seconds,
                             {.scaleX = shot.shrinks, .scaleY = shot.shrinks * _flying->scaleY});
    }
    // The aim is fixed at the start, so this flight does not follow a monster that walks on. It
    // arrives on time even if its clip is missing.
    GameTween::toNew(_life, *this, seconds, {.x = aim.x, .y = aim.y}, [this] { arrive(); });
}

void Bullet::flyCurve() {
    constexpr double SPEED = 600;
    const Point to = placeOf(*_target);
    const auto [controlX, controlY] = MathUtil::getControlXY(int(x), int(y), int(to.x), int(to.y));
    // Half the sum of both legs and the straight line estimates the curve's length: 300 + 300 +
    // 400 gives 500 pixels, or about 0.83 seconds.
    const double way = MathUtil::distance(x, y, controlX, controlY) +
                       MathUtil::distance(controlX, controlY, to.x, to.y) + MathUtil::distance(x, y, to.x, to.y);
    showFlying();
    rotation = 180;
    BezierUtil::curveTo(
        _life, *this, *_target, way / 2 / SPEED, controlX, controlY, [this] { arrive(); }, BODY);
}

void Bullet::leaveTrail() {
    constexpr double NEAR = 100, STEP = 80, PAUSE = 200;  // pixels, milliseconds
    const Point way = placeOf(*this) - _data->startPoint;
    const double length = std::trunc(std::hypot(way.x, way.y));
    // A way of 250 gives 3 steps, at 0.32, 0.64 and 0.96 of it, after 0, 200 and 400 milliseconds,
    // and the hit follows at 600. Up to 100 there are none, which also rules out a division by
    // zero.
    const int steps = length > NEAR ? static_cast<int>(length / STEP) : 0;
    for (int i = 0; i < steps; ++i)
        after(_life, i * PAUSE, [this, way, at = (i + 1) * STEP / length] {
            const auto [symbol, domain] = ownClip("Bullet", _data->bulletKey);
            // The bullet already stands on the monster, so each place is counted back towards the
            // start: 0.32 becomes -0.68 of the way.
            playOnce(_life, {symbol, domain}, {.at = Point{way.x * (at - 1), way.y * (at - 1)}, .parent = this});
        });
    after(_life, steps * PAUSE, [this] { hit(); });
}

void Bullet::arrive() {
    if (!_kind.shot.fades || !_flying || !_flying->hasLabel("fade")) return hit();
    _flying->on("playEnd", _life, [this] { hit(); });
    _flying->gotoAndPlay("fade");
}

// ------------------------------------------------------------------------------------------------------------ the hit

void Bullet::hit() {
    const Ref<Bullet> held = this;  // without a clip it is over at once
    const Shot& shot = _kind.shot;
    removeChild(std::exchange(_flying, {}));
    rotation = 0;
    // The monster may have moved during the flight. The clips and the centre of a ranged hit go by
    // the bullet's own place, so it catches up first.
    if (shot.flight == Shot::AIMED || shot.flight == Shot::CURVED) moveTo(placeOf(*_target));
    if (shot.ground == Shot::INSTEAD) {
        // The word comes first because the ground hit may do its harm at once, and a kill could
        // then empty _data.
        showWord();
        return showGroundHit();
    }
    showHit();
    // showHit() may already have counted the harm and ended the battle, hence the check before
    // each further use of _data.
    if (_data && shot.ground == Shot::BESIDE) showBesideHit();
    if (_data && shot.flight != Shot::TRAIL) showWord();
}

// The clip says when the shot does harm; where it is missing, that is at once.
Ref<Clip> Bullet::playHit(const Source& clip, const ClipShow& show) {
    if (!ResourceManager::hasDefinition(clip.symbol, clip.domain)) countHarm();
    if (!_data) return {};  // the battle is over
    return playOnce(_life, {clip.symbol, clip.domain}, show, [this] { finish(); });
}

void Bullet::showHit() {
    const Point at{0, _kind.shot.flight == Shot::CURVED ? BODY : 0};
    const auto clip = playHit(ownClip("BulletEffect", _data->bulletEffectKey), {.at = at, .parent = this});
    if (!clip) return;
    if (_kind.shot.mirrored && _data->direction >= 6) clip->scaleX = -1;
    clip->on("realFire", _life, [this] { countHarm(); });
    clip->on("addGroundEffect", _life, [this] { showBesideHit(); });
    clip->on("arriveGround", _life, [this, at, clip = clip.get()] {
        if (!isOpenPve) return;
        // The clip is about to leave the bullet for the shared ground, so its place is turned from
        // one relative to the bullet into one on that layer.
        clip->moveTo(placeOf(*this) + at);
        UnitsManager::addGroundEffect(clip);
    });
}

void Bullet::showGroundHit() {
    const auto clip =
        playHit(ownClip("GroundEffect", _data->groundEffectKey), {.at = placeOf(*this), .parent = &ground()});
    if (!clip) return;
    if (_kind.shot.mirrored && _data->direction >= 6) clip->scaleX = -1;
    clip->on("realFire", _life, [this] { countHarm(); });
}

void Bullet::showBesideHit() {  // it plays on when the shot is over, and then does no more harm
    const auto [symbol, domain] = towerClip("GroundEffect", _data->groundEffectKey);
    const auto clip = playOnce(Units.wave, {symbol, domain}, {.at = placeOf(*this), .parent = &ground()});
    if (clip) clip->on("realFire", _life, [this] { countHarm(); });
}

Container& Bullet::ground() { return isOpenPve ? shownGround() : *this; }

void Bullet::showWord() {
    const auto* row = rowOf(*_data);
    // The rate works as a percentage: at 30, a draw of 0.5 becomes 50 and shows no word.
    if (!row || randomNumber() * 100 > row->wordRate) return;
    const auto word = ResourceManager::getMovieClip("Word_Attack_" + row->attackWord, "words");
    if (!word) return;
    word->mouseEnabled = word->mouseChildren = false;
    word->moveTo(placeOf(*this));
    UnitsManager::addWords(word, 10);
}

void Bullet::countHarm() {
    const Ref<Bullet> held = this;
    const Ref<Monster> target = _target;
    const BulletVo shot = *_data;  // a kill may end the battle, and this shot with it
    const bool critical = shot.isBoji && _kind.shot.flight != Shot::TRAIL;
    const auto strike = [&](Monster& monster, double harm) {
        monster.harm(MonsterManager::checkImmuneBuff(monster, harm), shot.heroCode, critical);
        // The buff is reckoned from the harm before immunity has been taken into account.
        if (shot.effectData) BuffManager::add(monster, *shot.effectData, harm * shot.effectData->harmRate);
        MonsterManager::checkFireSelfBuff(monster, shot);
    };
    // Without a range the target alone takes the shot's harm. With one, each monster around the
    // bullet takes its own share of the attack: 200 at a rate of 0.5 is 100.
    if (shot.harmRange <= 0) {
        if (target->state() != Monster::DEAD) strike(*target, shot.harm);
        return;
    }
    for (const auto& [monster, rate] :
         UnitsManager::getMonstersByRange(placeOf(*this), shot.harmRange, shot.attackType))
        if (shot.attack * rate > 0) strike(*monster, shot.attack * rate);
}

void Bullet::finish() {
    // This has to come before clear(), which lets go of the target.
    if (_target) _target->spare();  // missed or immune: other towers have to stop it
    clear();
    UnitsManager::removeBullet(*this);
}

void Bullet::clear() {
    // _life ends first, because the callbacks tied to it read the two members emptied below.
    _life.end();
    _target = {};
    _data.reset();
}
