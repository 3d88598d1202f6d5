/*
 * Moves the lord across the battle map and lets him strike the one target he is given. update()
 * draws up his skills and loads his figure; run() then walks him to the point set by
 * starPointMove(), and on arrival he turns to the target. An attack uses a drawn skill, prepares a
 * bullet and plays the animation; _canFire stays false, which also stops his walking, until
 * fireHandler() launches the bullet.
 */
#include "ui/scene/zhuGongBattle/zhuGongBattleNpc.h"

#include "base/clock.h"
#include "com/zolt/manager/resourceManager.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "ui/common/loadRun.h"
#include "ui/map/mapManager.h"
#include "ui/units/monster.h"
#include "ui/units/unitFactory.h"

namespace {

constexpr int NORMAL_WEIGHT = 100, NORMAL_ATTACK = 1000;
constexpr const char* PLAIN_FORM = "2";

}  // namespace

// Appends to _skills, so clear() must come between two calls. Each threshold is the running sum of
// the rates: the normal attack at 100 with further rates of 30 and 20 gives 100, 130 and 150.
void ZhuGongBattleNpc::update(int attack) {
    _attack = attack;
    const auto* normal = RoleData.getRoleTowerVo(RoleData.curSkillId);
    if (!normal && !RoleData.towerNormalData().empty()) normal = &RoleData.towerNormalData().front();
    if (normal) _skills.push_back({*normal, NORMAL_WEIGHT});
    // An id of 0 is skipped. Without a normal skill nothing is added, so back() has an entry to
    // build on.
    for (const int id : RoleData.curAoYiArr)
        if (const auto* deep = id && normal ? RoleData.getRoleTowerVo(id, true) : nullptr)
            _skills.push_back({*deep, _skills.back().threshold + deep->triggerRate});
    newMc();
    checkAndSetData();
}

void ZhuGongBattleNpc::target(const Ref<Monster>& monster) { _target = monster; }

void ZhuGongBattleNpc::newMc() {
    moveTo(Grid::middle(CurrentMap.grid.getStartPoint()));
    initCenterPoint();
    const std::string pic = RoleData.curXingXiangData().pic;
    showFigure(pic.empty() ? PLAIN_FORM : pic);
}

void ZhuGongBattleNpc::showFigure(const std::string& pic) {
    // The figure may come later than this call, and run() does nothing while _mc is null. The
    // fallback calls this method once more at most, since the plain form doesn't fall back again.
    LoadRun::load(_shooting, {{"zhugongMc/Master" + pic}}, [this, pic] {
        body(ResourceManager::getMovieClip("Master_" + pic, "Master" + pic));
        if (!_mc && pic != PLAIN_FORM) return showFigure(PLAIN_FORM);  // without a figure he could not strike
        if (_mc && pic == "24") _mc->number("headVisible", 1);
    });
}

void ZhuGongBattleNpc::run() {
    if (!_mc) return;
    if (_canFire && _way.goesOn()) step();
    std::erase_if(_bullets, [](const auto& bullet) { return !bullet->parent(); });
    // Loops over a copy, since a bullet's run() may end in a change to _bullets.
    for (const auto& bullet : std::vector(_bullets)) bullet->run();
}

void ZhuGongBattleNpc::clear() {
    _skills.clear();
    _way.stop();
    _canFire = true;
    removeAllBullet();
    Tower::clear();
}

void ZhuGongBattleNpc::removeAllBullet() {
    for (const auto& bullet : std::exchange(_bullets, {})) {
        bullet->removeFromParent();
        bullet->clear();
    }
}

// ------------------------------------------------------------------------------------------------------ where he goes

void ZhuGongBattleNpc::starPointMove(Point goal) { _way.fly(goal); }

void ZhuGongBattleNpc::step() {
    // Read before step() changes x.
    const bool rightwards = _way.leadsRightFrom(x);
    if (_way.step(*this, _speed)) {
        _mc->scaleX = rightwards ? 1 : -1;
        if (!std::exchange(_runs, true)) _mc->gotoAndPlay("move");
        return initCenterPoint();
    }
    // step() has returned false: he is set exactly on the goal before he turns to the target.
    moveTo(_way.goal);
    initCenterPoint();
    _runs = false;
    _mc->gotoAndPlay("stand");
    startFindMonster();
}

// --------------------------------------------------------------------------------------------------------- the attack

void ZhuGongBattleNpc::startFindMonster() {
    if (!_mc || _skills.empty() || !_canFire || !UserData.isInPveFighting || _way.goesOn() || !_target) return;
    checkAndSetData();
    searchMonster();
}

void ZhuGongBattleNpc::checkAndSetData() {
    // At least 1, or he would never arrive.
    _speed = std::max(1, UserData.roleVo ? static_cast<int>(UserData.roleVo->moveSpeedTotal()) : 0);
    if (_skills.empty()) return;
    // Thresholds of 100, 130 and 150 give a draw from 0 to 149: 120 is below 130, so the second
    // skill is taken and _attType becomes 1001.
    const int drawn = static_cast<int>(randomNumber() * _skills.back().threshold);
    auto skill = std::ranges::find_if(_skills, [drawn](const Skill& one) { return drawn < one.threshold; });
    if (skill == _skills.end()) skill = _skills.begin();
    _attType = NORMAL_ATTACK + static_cast<int>(skill - _skills.begin());
    _data.emplace(skill->data);
    _data->groundEffectKey = skill->data.groundEffectKey;
}

void ZhuGongBattleNpc::searchMonster() {
    _canFire = false;
    _bulletData = makeBulletVo();
    if (_attType == NORMAL_ATTACK) _target->wouldHarm(_bulletData->harm);
    _mc->gotoAndPlay(_attType == NORMAL_ATTACK ? "attackNormal" : "attackSpecial");
    resetDirection();
}

BulletVo ZhuGongBattleNpc::makeBulletVo() const {
    constexpr int LORD = 1;
    BulletVo bullet(*_data, LORD);
    bullet.id = _data->id;
    bullet.target = _target.get();
    bullet.attType = _attType;
    bullet.harmRange = 0;
    bullet.startPoint = Point{x, y - (RoleData.curXingXiangData().isWalkedRole() ? 35 : 70)};
    bullet.attack = _attack;
    bullet.harm = std::max(0, _attack);
    bullet.attackRange = RANGE;
    return bullet;
}

void ZhuGongBattleNpc::resetDirection() {
    Tower::resetDirection();
    // On a shared row or column the direction that Tower chose stands.
    if (x != _target->x && y != _target->y) _mc->scaleX = _target->x > x ? 1 : -1;
}

void ZhuGongBattleNpc::fireHandler() {
    _canFire = true;
    if (!_bulletData) return;
    // Within range the bullet goes to the present target, which may have changed since
    // makeBulletVo(); otherwise it keeps the one from then.
    if (_target && distance({x, y}, {_target->x, _target->y}) <= RANGE) {
        _bulletData->target = _target.get();
        _target->wouldHarm(_bulletData->harm);
    }
    if (!_bulletData->target) return;  // it has fallen and gone meanwhile
    const auto bullet = UnitFactory::createBullet(*_bulletData);
    bullet->init(*_bulletData);
    _bullets.push_back(bullet);
    _effectLayer.addChild(bullet);
}

void ZhuGongBattleNpc::fireEndHandler() {
    Tower::fireEndHandler();
    _mc->gotoAndPlay("stand");
}
