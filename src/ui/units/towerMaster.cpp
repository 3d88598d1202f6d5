/*
 * Drives the lord as a tower that can move. On each run() an open way goes first, and only a lord
 * at rest in a fight draws a skill and looks for a monster. update() fills the list of skills;
 * drawSkill() picks one by weight and rebuilds the tower record from it. _drawn points into that
 * list and decides both bullet and animation, so a skill must be drawn before either is asked for.
 */
#include "ui/units/towerMaster.h"

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "ui/common/loadRun.h"
#include "ui/map/mapManager.h"
#include "ui/units/depthOrder.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/monster.h"

namespace {

constexpr int NORMAL_WEIGHT = 100, NORMAL_BULLET = 1000;

bool walks() { return RoleData.curXingXiangData().isWalkedRole(); }

}  // namespace

void TowerMaster::update() {
    const auto add = [this](int id, bool special) {
        // The kind is 1000 plus the place in the list: a normal skill and two special ones get
        // 1000, 1001 and 1002, which UnitFactory::roleBulletKind() tells apart.
        if (const auto* skill = id ? RoleData.getRoleTowerVo(id, special) : nullptr)
            _skills.push_back({*skill, special ? skill->triggerRate : NORMAL_WEIGHT,
                               NORMAL_BULLET + static_cast<int>(_skills.size())});
    };
    add(RoleData.curSkillId, false);
    for (const int id : RoleData.curAoYiArr) add(id, true);
    newMc();
}

void TowerMaster::newMc() {
    moveTo(Grid::middle(CurrentMap.grid.getStartPoint()));
    initCenterPoint();
    const std::string pic = RoleData.curXingXiangData().pic;
    LoadRun::load(
        _shooting, {{"zhugongMc/Master" + pic}},
        [this, pic] {
            // pic is captured by value, since the local may be gone when the loading ends. While
            // _mc is null, run() neither moves nor shoots.
            body(ResourceManager::getMovieClip("Master_" + pic, "Master" + pic));
            if (!_mc) return;
            if (pic == "24") _mc->number("headVisible", 1);
            _mc->gotoAndPlay("stand");
        },
        false);
}

// ------------------------------------------------------------------------------------------------------ where it goes

void TowerMaster::goTo(Point to) {
    // A goal in his own cell leaves a walker's way as it was; a flying lord takes even so short a
    // trip.
    if (walks() && Grid::cellAt({x, y}) == Grid::cellAt(to)) return;
    if (walks())
        _way.walk({x, y}, to);
    else
        _way.fly(to);
    // Clearing _isMoving lets move() start its animation afresh on the new way.
    if (std::exchange(_isMoving, false) && !_way.goesOn()) _mc->gotoAndPlay("stand");  // nothing leads there
}

void TowerMaster::move() {
    if (!std::exchange(_isMoving, true)) _mc->gotoAndPlay("move");
    _mc->scaleX = _way.leadsRightFrom(x) ? 1 : -1;
    // Once step() returns false he is put exactly on the goal, so no rest of a step remains.
    if (!_way.step(*this, UserData.roleVo->moveSpeedTotal())) {
        moveTo(_way.goal);
        _isMoving = false;
        _mc->gotoAndPlay("stand");
    }
    initCenterPoint();
    UnitsManager::markUnitOrder();
}

// --------------------------------------------------------------------------------------------------------- the attack

void TowerMaster::run() {
    // Stays true after the first fight, so that he can also move between fights.
    _hasFought = _hasFought || UserData.isInPveFighting;
    if (!_mc || !_canFire || !_hasFought || !UserData.roleVo) return;
    if (_way.goesOn()) return move();
    if (!UserData.isInPveFighting) return;
    // _attackCD still belongs to the skill drawn last, as the next one is drawn only below.
    if (_skills.empty() || Global.timeStamp - _lastFireEndTime <= static_cast<int>(_attackCD)) return;
    drawSkill();
    searchMonster();
}

void TowerMaster::drawSkill() {
    int all = 0;
    for (const auto& skill : _skills) all += skill.weight;
    int drawn = static_cast<int>(randomNumber() * all);
    _drawn = &_skills.front();
    for (const auto& skill : _skills) {
        _drawn = &skill;
        // With weights 100 and 30, a drawn 99 falls to -1 at the first skill and takes it; 100
        // leaves 0 there, and the second takes it.
        if ((drawn -= skill.weight) < 0) break;
    }
    // The record must be renewed before checkAndSetData(), which reads range and pause from it.
    _data.emplace(_drawn->data);
    _data->groundEffectKey = _drawn->data.groundEffectKey;
    checkAndSetData();
}

void TowerMaster::checkAndSetData() {
    const RoleVo& lord = *UserData.roleVo;
    _attackRange = getRangeByMapHardLevel(_data->attackRange + lord.rangeTotal());
    // A speed total of 40 turns a pause of 1000 into 800.
    _attackCD = _data->attackCD * (1 - lord.attSpeedTotal() * 0.005);
}

double TowerMaster::getRangeByMapHardLevel(double range) const {
    // From level 8 on, the range is 300 whatever skill and lord add up to.
    return UserData.mapWarHardLevel >= 8 ? 300 : Tower::getRangeByMapHardLevel(range);
}
bool TowerMaster::hitsSurely() const { return _drawn->bulletKind == NORMAL_BULLET; }

BulletVo TowerMaster::makeBulletVo() const {
    constexpr int LORD = 1;
    BulletVo bullet(*_data, LORD);
    bullet.id = _data->id;
    bullet.attType = _drawn->bulletKind;
    bullet.startPoint = Point{x, y - (walks() ? 35 : 70)};
    bullet.attack = _drawn->data.attackTotal() * UserData.roleVo->attackTotal();
    bullet.attackRange = static_cast<int>(_data->attackRange + UserData.roleVo->rangeTotal());
    return bullet;
}

void TowerMaster::playShot() {
    _mc->gotoAndPlay(_drawn->bulletKind == NORMAL_BULLET ? "attackNormal" : "attackSpecial");
    // A target at the same x leaves him facing as before.
    if (_target->x != x) _mc->scaleX = _target->x > x ? 1 : -1;
}

// --------------------------------------------------------------------------------------------------------- the pointer

void TowerMaster::click() {
    Tower::click();
    UnitsManager::selectLord(true);
}

void TowerMaster::pointed(bool over) {
    Tower::pointed(over);
    if (RoleData.isSelected) UnitsManager::selectLord(true);
}
