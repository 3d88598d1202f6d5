/*
 * Seats a hero in a tower and shoots at monsters for as long as he is there. Each frame run()
 * checks whether a shot is due; searchMonster() then picks a target, prepares _bulletData and
 * starts the body's clip, whose "fire" event sends the bullet and whose "fireEnd" starts the
 * cooldown. _canFire stays false in between. Range, attack and cooldown are worked out again
 * whenever the hero or his data change. Three lives keep things apart: _shooting for the body and
 * its loading, _held for what belongs to the seated hero, and _marking for the sign over an empty
 * tower.
 */
#include "ui/units/tower.h"

#include <cmath>

#include "base/clock.h"
#include "base/lang.h"
#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/manager/soundManager.h"
#include "globals/constObject.h"
#include "globals/duplicateData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "manager/tooltipManager.h"
#include "ui/buff/buffManager.h"
#include "ui/common/loadRun.h"
#include "ui/kit/playOnce.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/panel/tower/towerMenu.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"
#include "ui/units/bloodBar.h"
#include "ui/units/monster.h"
#include "ui/units/plainUnit.h"
#include "ui/units/towerFigure.h"
#include "ui/units/unitQueries.h"
#include "ui/units/unitsManager.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/stringUtil.h"

namespace {

constexpr int MARK_DELAY = 800;  // milliseconds
constexpr int SUPER_LEVEL = 4;   // of a tower that takes its hero's super skill
constexpr double HIDDEN = 0.01;  // still takes the pointer

bool canFall() { return UserData.curMapId >= 91 && UserData.curMapId <= 999; }  // on these maps towers can

// A target that is gone counts the same as a dead one, so callers may use it after this test
// without checking for null.
bool isOver(const Ref<Monster>& target) { return !target || target->state() == Monster::DEAD; }

}  // namespace

Tower::Tower() {
    handCursor = true;
    mouseChildren = false;
    onClick([this] { click(); });
    on(mouse::OVER, [this] { pointed(true); });
    on(mouse::OUT, [this] { pointed(false); });
    for (const auto pointer : {mouse::OVER, mouse::MOVE})
        on(pointer, [this] { TooltipManager::showTipHtml(*this, tip(), 150); });
}
Tower::~Tower() = default;

// Must come before the other calls, since nearly all of them read _data.
void Tower::init(const BuildingTemplateData& row) {
    _data.emplace(row);
    _data->isParade = scenes::shows(scenes::PARADE);
    _attackRange = rangeWithoutHero();
    newMc();
}

void Tower::newMc() {
    const std::string package = "tower" + std::to_string(_data->level);
    // The hero may be seated before the picture arrives. Showing him again sets the new body's
    // alpha and puts his own figure above it.
    const auto arrived = [this, package] {
        const auto drawn = ResourceManager::getMovieClip("Tower" + _data->bodyKey, package);
        body(drawn ? drawn : plainUnit());
        if (_heroData) addSuperHeroEffect();
    };
    LoadRun::load(_shooting, {{package}}, arrived, false);  // it may be the first of its level
    if (!UserData.isFriendHome) after(_marking, MARK_DELAY, [this] { addTanHao(); });
    addBloodMc();
}

void Tower::body(const Ref<Clip>& clip) {
    _mc = clip;
    if (!_mc) return;
    rest();
    _mc->on("fire", _shooting, [this] { fireHandler(); });
    _mc->on("fireEnd", _shooting, [this] { fireEndHandler(); });
    addChild(_mc);
}

void Tower::cell(GridPoint cell) {
    _data->xIndex = cell.x;
    _data->yIndex = cell.y;
    moveTo(cellPoint(cell));
    if (scenes::shows(scenes::PARADE)) moveTo(Point{x, y} - Point{ConstObject.unitWidth(), ConstObject.unitHeight});
}

// A hero of another type is ignored, and whoever sits in the tower stays there.
void Tower::updateHeroInTower(const HeroRef& hero) {
    if (!hero)
        empty();
    else if (hero->type == _data->type)
        seat(hero);
    addBloodMc();
}

void Tower::empty() {
    if (!_heroData) return;
    // Ended before the hero is let go, because the listener reads _heroData without a test.
    _held.end();
    std::exchange(_heroData, {})->isInTower = false;
    _data->removeSuperSkillBuff();
    _heroAttack = 0;
    _attackRange = rangeWithoutHero();
    removeChild(_superEffect);
    removeChild(std::exchange(_heroSoulMc, {}));
    rest();
    if (_mc) _mc->alpha = 1;
    if (!UserData.isFriendHome) after(_marking, MARK_DELAY, [this] { addTanHao(); });
}

void Tower::seat(const HeroRef& hero) {
    // Asked before _heroData is replaced; afterwards the two would be equal.
    const bool isAnother = heroCode() != hero->heroCode;
    // Cleared before it is set below, so seating the same hero again leaves him marked as seated.
    if (_heroData) _heroData->isInTower = false;
    _heroData = hero;
    hero->isInTower = true;
    addSuperHeroEffect();
    checkAndSetData();
    removeTanHao();
    // The listener may stay too: it reads the id from _heroData when the event comes, and so
    // follows the new object.
    if (!isAnother) return;  // a shot under way goes on
    rest();
    _held.end();
    EventManager::addEventListener(GameEvent::HERO_DATA_CHANGE, _held, [this](const Event& event) {
        if (std::any_cast<Long>(event.data) != _heroData->id) return;
        if (_heroData->superSkill) addSuperHeroEffect();
        checkAndSetData();
        UnitsManager::virtualAddHeroToTower(_heroData, cell());  // another form has another skill
    });
}

void Tower::stand() {
    if (_mc) _mc->gotoAndStop(_heroData ? "begin" : "noHero");
    if (_heroSoulMc) _heroSoulMc->gotoAndPlay("stand");
}

// The resting body never says that its shot has ended.
void Tower::rest() {
    // Going back to rest also drops a shot that has not left yet: fireHandler() finds no bullet
    // and does nothing.
    stand();
    _bulletData.reset();
    _canFire = true;
}

void Tower::addSuperHeroEffect() {
    const HeroVo& hero = *_heroData;
    if (scenes::shows(scenes::PARADE)) GlobalVarData.heroSoul.erase(hero.heroCode);
    // Must precede showSuperHero() and the test for the shine, as both ask whether the tower has
    // taken the super skill.
    _data->addSuperSkillBuff(hero.superSkill, hero.heroCode);
    removeChild(_superEffect);
    showSuperHero();
    // PEERLESS shines in either case, a higher grade only if the tower did not take its super
    // skill.
    const bool shines =
        hero.grade == HeroGrade::PEERLESS || (hero.grade > HeroGrade::PEERLESS && !_data->hadSuperSkill());
    if (_data->level < SUPER_LEVEL || !hero.superSkill || !shines) return;
    if (!_superEffect)
        _superEffect = ResourceManager::getMovieClip("SuperEffect", "tower" + std::to_string(_data->level));
    if (!_superEffect) return;
    _superEffect->y = 5;
    // At index 0 it lies behind the body and everything else.
    addChildAt(_superEffect, 0);
}

void Tower::showSuperHero() {
    removeChild(std::exchange(_heroSoulMc, {}));
    const bool hasFigure = _heroData->grade == HeroGrade::ULTIMATE || _heroData->grade == HeroGrade::HOLY;
    if (_data->hadSuperSkill() && hasFigure) {
        const std::string key = heroFigureKey(*_heroData);
        _heroSoulMc = ResourceManager::getMovieClip("SuperHero" + key, "towerHero" + key);
    }
    if (_heroSoulMc) {
        _heroSoulMc->gotoAndPlay("stand");
        addChild(_heroSoulMc);
    }
    if (_mc) _mc->alpha = _heroSoulMc ? HIDDEN : 1;
}

double Tower::rangeWithoutHero() const {
    // Only in such a fight does a fixed range replace the tower's own, and only if there is one
    // for this type.
    const auto fixed = DuplicateData.isDupFight ? DuplicateData.getRange(_data->type) : std::nullopt;
    return getRangeByMapHardLevel(fixed.value_or(_data->attackRange));
}

// Tables and heroes may say anything: beyond the field there is nobody to hit.
double Tower::getRangeByMapHardLevel(double range) const {
    constexpr double FARTHEST = 2000;
    // A range of -50 becomes 0, and 5000 becomes 2000.
    return std::clamp(range, 0.0, FARTHEST);
}

// A fixed range leaves the hero's bonus out altogether. Each point of speed takes half a percent
// off the cooldown: an attackCD of 1000 with a speed of 40 gives 800, and a speed of 200 brings it
// to zero.
void Tower::checkAndSetData() {
    const double own = double(_data->attackRange) + _heroData->rangeTotal();
    const auto fixed = scenes::shows(scenes::RANGES_FIXED) ? DuplicateData.getRange(_data->type) : std::nullopt;
    _heroAttack = _heroData->attackTotal();
    _attackRange = getRangeByMapHardLevel(fixed.value_or(own));
    _attackCD = _data->attackCD * (1 - _heroData->speedTotal() * 0.005);
}

std::string Tower::heroNameHtml() const {
    if (!_heroData) return {};
    return substitute("<font color='#{0}'>{1}</font>", {colorStr(_heroData->grade), _heroData->name});
}

// ------------------------------------------------------------------------------------------------------- the attack

void Tower::run() {
    if (!_mc) return;  // it would never shoot, and others would count on it
    if (!_heroData || !_canFire || lockNum > 0 || isDisable || !UserData.isInPveFighting) return;
    // The cooldown runs from the end of the last shot, so the length of the clip is added to the
    // time between two shots.
    if (Global.timeStamp - _lastFireEndTime > static_cast<int>(_attackCD)) searchMonster();
}

void Tower::findTarget() {
    const auto inRange = [this](const Monster& monster) {
        return UnitsManager::isInAttackRange(_centerPoint, _attackRange, monster);
    };
    // A monster the player has picked is not taken directly. It only causes a new search, which
    // also weighs the tower's attack type.
    const Ref<Monster> picked = Units.curSelectedMonster.lock();
    const bool prefersAnother = picked && picked != _target && inRange(*picked);
    // The present target is kept as long as it lives, is in range and is not already doomed by
    // harm on its way. isOver() has to stand before the calls on _target, which may be null.
    if (prefersAnother || isOver(_target) || _target->hadLockDie() || !inRange(*_target))
        _target = UnitsManager::getOneMonsterByRange(_centerPoint, _attackRange, _data->attackType);
}

void Tower::searchMonster() {
    findTarget();
    // _canFire is still true here, so without a target the tower simply looks again in the next
    // frame.
    if (!_target) return;
    _canFire = false;
    // The bullet must exist before aimAt() and resetDirection(), which write the target, the harm
    // and the direction into it.
    _bulletData = makeBulletVo();
    aimAt(*_target);
    playShot();
    resetDirection();
}

void Tower::playShot() {
    if (_heroSoulMc) _heroSoulMc->gotoAndPlay("attackNormal");  // if he has it; the unseen body times the shot
    if (!_mc) return;
    _mc->gotoAndStop("begin");
    _mc->play();
}

// Only a shot that is certain to land may be announced to the monster. Otherwise towers would pass
// over one that is counted as doomed and then lives.
bool Tower::hitsSurely() const {
    return !_heroSoulMc && (_data->type == TowerKind::ARROW || _data->type == TowerKind::MAGIC);
}

BulletVo Tower::makeBulletVo() const {
    BulletVo bullet(*_data, _heroData->heroCode);
    bullet.startPoint = Point{x, y};
    if (_mc) bullet.startPoint = bullet.startPoint + Point{_mc->number("offsetX"), _mc->number("offsetY")};
    double attack = _heroData->attackTotal();
    if (SceneType.curType == SceneType.PARADE_WARBATTLE_SCENE) {
        // The chance is in thousandths: at 250 the draws from 0 to 249 succeed, one in four.
        bullet.isBoji = static_cast<int>(randomNumber() * 1000) < _heroData->critProbTotal;
        // The effect is a percentage, cut to whole numbers on the way: an attack of 333 at 150
        // gives 49950, then 499.
        if (bullet.isBoji) attack = std::trunc(std::trunc(attack * _heroData->critEffectTotal) / 100);
    }
    bullet.attack = _data->attackTotal() * attack;
    bullet.attackRange = static_cast<int>(_attackRange);
    return bullet;
}

// The harm depends on the target's own rate, so it is worked out anew for each one: an attack of
// 500 at a rate of 0.6 gives 300.
void Tower::aimAt(Monster& monster) {
    const double harm = _bulletData->attack * monster.harmRate(_data->attackType);
    _bulletData->target = &monster;
    _bulletData->harm = harm > 0 ? harm : 0;
    if (hitsSurely()) monster.wouldHarm(harm);
}

void Tower::resetDirection() {
    const double tx = _target->x, ty = _target->y;
    // A target to the left gives 4 or 5, one to the right 6 or 7, the even number when its y is
    // the smaller. On the same row or column the last direction is kept.
    if (x != tx && y != ty) _direction = x > tx ? (y > ty ? 4 : 5) : (y > ty ? 6 : 7);
    _bulletData->direction = _direction;
}

// The target may have died between the start of the clip and its "fire". If nobody else is in
// range, the bullet keeps the old one and is sent all the same.
void Tower::reSearchMonster() {
    if (!isOver(_target)) return;
    const Ref<Monster> next = UnitsManager::getOneMonsterByRange(_centerPoint, _attackRange, _data->attackType);
    if (!next) return;
    _target = next;
    aimAt(*_target);
    resetDirection();
}

void Tower::fireHandler() {
    // rest() or clear() may have dropped the shot since the clip began.
    if (!_bulletData) return;
    reSearchMonster();
    UnitsManager::addBullet(*_bulletData);
}

void Tower::fireEndHandler() {
    _lastFireEndTime = static_cast<int64_t>(clockMilliseconds());
    _canFire = true;
    stand();
}

// --------------------------------------------------------------------------------------------- pointer, mark, blood

void Tower::click() {
    // Listeners to LOCK_END or the menu may let go of the tower, and this reference keeps it alive
    // until the click is done.
    const Ref<Tower> held = this;
    if (scenes::shows(scenes::LOCKS_BREAK)) {
        // Each click takes one lock off: with three, the first two clicks return below and the
        // third announces the end.
        if (lockNum > 0) --lockNum;
        if (lockNum > 0) return;
        Event end(LOCK_END);
        dispatch(end);
    } else if (MapManager::mayPlace()) {
        SoundManager::playAudio("btnOver");
        TowerMenu::open(*this);
    } else if (SceneType.curType == SceneType.PARADE_WARMAIN_SCENE && _heroData) {
        TooltipManager::closeTip();
        LinkManager::toHeroEquipPanel(_heroData);
    }
}

void Tower::pointed(bool over) {
    if (over) {
        ColorUtil::addColorRing(*this);
        UIManager::showTowerAttackRange(_centerPoint, _attackRange);
    } else {
        ColorUtil::removeColorRing(*this);
        UIManager::hideTowerAttackRange();
        TooltipManager::closeTip();
    }
}

std::string Tower::tip() const {
    const auto label = [](std::string_view key) {
        return substitute("<br><font color='#f0bd48'>{0}</font>", {getString(key)});
    };
    const std::string name = "<b>" + _data->name + "</b>";
    if (!_heroData)
        return UserData.isInPve || UserData.isFriendHome ? "" : _data->name + "<br>" + getString("tip_planHero");
    const std::string hero = name + label("heroName") + heroNameHtml();
    if (scenes::shows(scenes::PARADE)) return hero + label("hurt") + numberText(std::trunc(_heroAttack));
    const std::string post =
        substitute("<font color='#{0}'>{1}</font>", {colorStr(_heroData->trait), _heroData->postName});
    const std::string known =
        hero + substitute("  {0}{1}", {_heroData->level, getString("level")}) + label("hero_post") + post;
    if (UserData.isFriendHome) return known;
    // Multiplied as doubles and scaled down for display: 500 times 2 shots times a hero's 3000 is
    // 3,000,000, shown as 300.
    return known + label("hurt") +
           numberText(std::trunc(double(_data->attackTotal()) * _data->attackCount() * _heroAttack / 10'000));
}

void Tower::addTanHao() {
    // Asked when the delay is over, since by then a hero may have come, or the body may still be
    // loading.
    if (_heroData || !_mc) return;
    if (!_tanHaoMc) _tanHaoMc = ResourceManager::getMovieClip("TanHaoMc", "iconMovie");
    if (!_tanHaoMc) return;
    _tanHaoMc->y = -20;
    addChild(_tanHaoMc);
}
void Tower::removeTanHao() {
    // Also stops a sign that is still waiting for its delay, which would otherwise appear later.
    _marking.end();
    removeChild(_tanHaoMc);
}

void Tower::addBloodMc() {
    // The bar is made once and then kept, so its blood outlasts a change of hero.
    if (!_bloodBar) {
        _bloodBar = make<BloodBar>(_data->towerBlood, 35);
        _bloodBar->moveTo({-_bloodBar->width() / 2 - 2, 40});
        _bloodBar->visible = canFall();
    }
    addChild(_bloodBar);
}

void Tower::refillBlood() {
    if (!_bloodBar) return;
    _bloodBar->visible = canFall();
    _bloodBar->blood(_bloodBar->limit());
    towerMcVisible(true);
}

void Tower::towerMcVisible(bool on) {
    for (const auto& body : {_mc, _heroSoulMc})
        if (body) body->visible = on;
}

// A tower that has no bar yet does not count as fallen.
bool Tower::hasFallen() const { return _bloodBar && _bloodBar->blood() <= 0; }

void Tower::updataHarm(double amount) {
    if (!_bloodBar) return;
    _bloodBar->harm(amount);
    if (hasFallen() && _heroData) EventManager::dispatchEvent(GameEvent(GameEvent::SKILL_NO, _heroData->skillId));
    // While one picture of a hit is still showing, further hits add no second one.
    if (!_effMovie || !_effMovie->parent())
        _effMovie = playOnce(_held, {"MonsterBuff_6", "monsterSkill"},
                             {.at = battlefield().onScreen({x, y}), .endEvent = "fireEnd"});
}

// The lives end first, so that no loading, shot, sign or hero event can reach a tower that is half
// taken down. The hero himself is only marked as free, and removing the buffs comes while the
// tower still has its hero and body.
void Tower::clear() {
    _marking.end();
    _held.end();
    seating.end();
    _shooting.end();
    isDisable = false;
    BuffManager::remove(*this);
    mouseEnabled = false;
    if (_heroData) std::exchange(_heroData, {})->isInTower = false;
    _heroAttack = 0;
    _target = {};
    _bulletData.reset();
    removeChild(std::exchange(_mc, {}));
    removeChild(std::exchange(_heroSoulMc, {}));
    removeChild(_tanHaoMc);
}
