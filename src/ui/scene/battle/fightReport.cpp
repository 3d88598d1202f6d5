/*
 * Copies the player's heroes and the towers on the map into the plain records of the war's end
 * message, each list built anew at every call.
 */
#include "ui/scene/battle/fightReport.h"

#include "ui/units/unitsManager.h"
#include "util/heroUtil.h"

std::vector<FightingHero> fightingHeroes() {
    std::vector<FightingHero> heroes;
    for (const auto& hero : HeroUtil::getPveHeroData())
        heroes.push_back({hero->id, Long::of(hero->attackTotal()), hero->speedTotal(), hero->rangeTotal(),
                          hero->superSkill, hero->heroCode, hero->skillId});
    return heroes;
}

// Attack goes through Long and range and speed through toInt, to fit the message's fields.
std::vector<FightingTower> fightingTowers() {
    std::vector<FightingTower> towers;
    for (const auto& tower : UnitsManager::getTowerInMap())
        towers.push_back(
            {tower.codeId, Long::of(tower.attack), toInt(tower.range), toInt(tower.speed), tower.cell.x, tower.cell.y});
    return towers;
}
