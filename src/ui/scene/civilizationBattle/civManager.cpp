/*
 * Moves the troops and lets the cities shoot at them. Each frame the loaded cities fire first,
 * then the troops march; one that has arrived or has no soldiers left is announced, and the
 * listener has to remove it.
 */
#include "ui/scene/civilizationBattle/civManager.h"

#include <numbers>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/utils/tween.h"
#include "events/myEvent.h"
#include "ui/kit/playOnce.h"
#include "ui/units/unitsManager.h"

void CivManager::addMonster(CivCityItem& from, CivCityItem& to) {
    // Rounded down: of 9 soldiers 4 leave and 5 stay, and a single one stays at home.
    const int soldiers = from.totalNum() / 2;
    if (soldiers <= 0) return;
    from.totalNum(from.totalNum() - soldiers);
    _troops.push_back(make<CivSoldier>(from, to, soldiers));
    _unitLayer.addChild(_troops.back());
}

void CivManager::run(double milliseconds) {
    for (const auto& city : _cities)
        if (city->isLoaded()) shoot(*city);
    // Goes through a copy, since the listener to SOLDIERS_DIE takes the troop out of _troops
    // during the loop.
    for (const auto& troop : std::vector(_troops))
        if (!troop->march(milliseconds)) EventManager::dispatchEvent(Event(MyEvent::SOLDIERS_DIE, troop));
}

void CivManager::shoot(CivCityItem& city) {
    const auto& building = *city.building();
    // Takes the first foreign troop in range, by order of setting out and not by distance. Without
    // one the city stays loaded.
    const auto found = std::ranges::find_if(_troops, [&](const auto& troop) {
        return troop->camp != city.camp() && distance(city.centre(), {troop->x, troop->y}) <= building.attacRange;
    });
    if (found == _troops.end()) return;
    city.shoot();
    // Holds the troop until the shot lands, even if it has left the list by then.
    const Ref<CivSoldier> troop = *found;
    const Point from = city.centre() + Point{0, -30}, to{troop->x, troop->y};
    const auto shot = _effectLayer.clip({"Bullet" + building.bulletKey, "tower1"}, from);
    shot->rotation = std::atan2(to.y - from.y, to.x - from.x) * 180 / std::numbers::pi + 180;  // it looks to the left
    // The shot flies to where the troop was when fired at, but the burst shows where it is now,
    // and the soldier is lost only then.
    const auto hit = [this, troop, shot, effect = "BulletEffect" + building.bulletEffectKey] {
        shot->removeFromParent();
        playOnce(_shots, {effect, "tower1"}, {.at = Point{troop->x, troop->y}, .parent = &_effectLayer});
        troop->soldierNum(troop->soldierNum() - 1);
    };
    // 120 pixels at a speed of 300 take 0.4 seconds; a speed of 0 must not divide.
    const double seconds = building.bulletSpeed > 0 ? distance(from, to) / building.bulletSpeed : 0;
    tween(_shots, *shot, seconds, {.x = to.x, .y = to.y, .ease = ease::linear, .end = hit});
}

void CivManager::removeMonster(CivSoldier& troop) {
    troop.removeFromParent();
    std::erase_if(_troops, [&](const auto& one) { return one.get() == &troop; });
}

void CivManager::removeAllMonster() {
    for (const auto& troop : std::exchange(_troops, {})) troop->removeFromParent();
}

void CivManager::removeAllBullet() {
    // Ends the flights before their clips are taken off the layer.
    _shots.end();
    _effectLayer.removeChildren();
}

std::vector<SkillVo> CivManager::getCivSkills() {
    auto skills = UnitsManager::getSkills();
    for (auto& skill : skills) skill.magicCost = 0;
    return skills;
}
