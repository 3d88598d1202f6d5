/*
 * Answers what units ask about distance and targets by scanning the lists in Units; no unit is
 * added, moved or removed here. The monsters by way left and the veiling ones are kept in Units
 * and rebuilt when the change count of the monster list differs from the one noted with them. Two
 * of the tower picks also write: they mark the tower as taken, which holds until clearBuffTower.
 */
#include "ui/units/unitQueries.h"

#include "base/drawing.h"
#include "data/battleSkill.h"
#include "ui/units/bloodBar.h"
#include "ui/units/monster.h"
#include "ui/units/tower.h"

namespace {

constexpr double VEIL = 100;

Point placeOf(const DisplayObject& unit) { return {unit.x, unit.y}; }
// Squares are compared, which spares the root but would let a negative range pass as a positive
// one, hence the test for range > 0. With range 100 and an offset of 60 and 80, 3600 + 6400 is not
// below 10000, so the unit is outside.
bool within(double range, const DisplayObject& unit, Point centre) {
    const double x = unit.x - centre.x, y = unit.y - centre.y;
    return range > 0 && x * x + y * y < range * range;
}

// Every tower that looks for a target in a frame shares one order.
const std::vector<Monster*>& byWayLeft() {
    auto& order = Units.byWayLeft;
    // The pointers kept here are bare and stay good only while the list is unchanged, so this test
    // must come before they are handed out. An empty count equals no number and forces a rebuild.
    if (order.of == Units.monsters.changes()) return order.monsters;
    order.of = Units.monsters.changes();
    order.monsters.clear();
    for (const auto& monster : Units.monsters) order.monsters.push_back(monster.get());
    std::ranges::stable_sort(order.monsters, {}, &Monster::sortIndex);
    return order.monsters;
}

const std::vector<Monster*>& veiling() {
    auto& found = Units.veiling;
    if (found.of == Units.monsters.changes()) return found.monsters;
    found.of = Units.monsters.changes();
    found.monsters.clear();
    for (const auto& monster : Units.monsters)
        if (monster->dataVo()->codeId == MonsterVo::VEILING) found.monsters.push_back(monster.get());
    return found.monsters;
}

Tower* take(Monster& monster, Tower* tower) {
    tower->hadDueTo = true;
    monster.lockTower = tower;
    return tower;
}

}  // namespace

bool UnitsManager::isInAttackRange(Point centre, double range, const Monster& monster) {
    return within(range, monster, centre);
}

Monster* UnitsManager::getOneMonsterByRange(Point centre, double range, int attackType) {
    const auto reached = [&](const Monster& monster) {
        return isInAttackRange(centre, range, monster) && monster.harmRate(attackType) != 0;
    };
    // The picked monster must be in range and open to harm, but is not asked isCanAttack or
    // hadLockDie as the others are.
    Monster* const picked = Units.curSelectedMonster.get();
    if (picked && reached(*picked)) return picked;
    const auto& monsters = byWayLeft();
    const auto found = std::ranges::find_if(monsters, [&](const Monster* monster) {
        return monster->isCanAttack() && !monster->hadLockDie() && reached(*monster);
    });
    return found == monsters.end() ? nullptr : *found;
}

std::vector<UnitsManager::Hit> UnitsManager::getMonstersByRange(Point centre, double range, int attackType) {
    std::vector<Hit> hits;
    for (const auto& monster : Units.monsters)
        if (monster->isCanAttack() && isInAttackRange(centre, range, *monster))
            if (const double rate = monster->harmRate(attackType)) hits.push_back({monster, rate});
    return hits;
}

std::vector<Ref<Monster>> UnitsManager::getMonsterByRange2(Point centre, double range) {
    std::vector<Ref<Monster>> found;
    std::ranges::copy_if(Units.monsters, std::back_inserter(found), [&](const auto& monster) {
        return monster->state() != Monster::DEAD && monster->state() != Monster::WAITING &&
               isInAttackRange(centre, range, *monster);
    });
    return found;
}

Tower* UnitsManager::getTowerByRange(Monster& monster) {
    // No distance is measured. The first tower with that hero decides: if it is locked or already
    // taken, the answer is null and no other is tried.
    if (!monster.heroCode) return nullptr;
    for (const auto& tower : Units.towers)
        if (tower->heroCode() == monster.heroCode)
            return tower->lockNum <= 0 && !tower->hadDueTo ? take(monster, tower.get()) : nullptr;
    return nullptr;
}

Tower* UnitsManager::getRomTower(Monster& monster) {
    std::vector<Tower*> free;
    for (const auto& tower : Units.towers)
        if (!tower->hadDueTo) free.push_back(tower.get());
    return free.empty() ? nullptr : take(monster, anyOf(free));
}

Tower* UnitsManager::getTower1ByRange(const Monster& monster) {
    if (!monster.heroCode || !monster.skill()) return nullptr;
    // Towers stand by rising y, so of several matches the one with the least y wins, not the
    // closest.
    for (const auto& tower : Units.towers)
        if (tower->bloodBar() && tower->bloodBar()->blood() > 0 &&
            isInAttackRange(placeOf(*tower), monster.skill()->range, monster))
            return tower.get();
    return nullptr;
}

void UnitsManager::clearBuffTower() {
    for (const auto& tower : Units.towers) tower->hadDueTo = false;
}

bool UnitsManager::monsterIsAlpha(const Monster& monster) {
    const Point at = placeOf(monster);
    // The veiling ones share one codeId, so they never veil each other.
    return std::ranges::any_of(veiling(), [&](const Monster* other) {
        return other->dataVo()->codeId != monster.dataVo()->codeId && placeOf(*other) != at && within(VEIL, *other, at);
    });
}

bool UnitsManager::hadInDanger() {
    return std::ranges::any_of(Units.monsters, [](const auto& monster) {
        return monster->state() != Monster::DEAD && monster->isEscapeDanger();
    });
}

Point UnitsManager::newGuideSkillSeekMonsterPoint() {
    if (Units.monsters.empty()) return {140, 282};
    return placeOf(*anyOf(Units.monsters));
}
