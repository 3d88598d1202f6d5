/*
 * Records which tower and which hero stand on which cell, and has the units on the battlefield
 * follow. towerHadBuild and heroInDic go by cell; herosHadDispatch and curMapHeroInUse list the
 * heroes who are out. The methods that handle the server's results have to keep all of these in
 * step. heroListData() builds the seating anew from herosHadDispatch, and clearPlacements()
 * empties what belongs to one map.
 */
#include "ui/map/placement.h"

#include "com/zolt/events/eventManager.h"
#include "globals/userData.h"
#include "net/message/artifact.h"
#include "net/message/commander.h"
#include "net/message/equipList.h"
#include "net/message/horse.h"
#include "net/message/legend.h"
#include "ui/common/session.h"
#include "ui/kit/playOnce.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/units/depthOrder.h"
#include "ui/units/unitsManager.h"
#include "util/heroUtil.h"

namespace {

constexpr std::string_view BUILDERS = "tower1";  // the package of towers that rise and fall

void raise(int buildingId, GridPoint cell) {
    UnitsManager::addTower(buildingId, cell);
    // The hero is looked up only now, so one who was assigned while the tower was still being
    // built gets his place as well.
    if (const auto hero = Placements.heroInDic.find(cell); hero != Placements.heroInDic.end())
        UnitsManager::addHeroToTower(HeroUtil::getHeroByHeroID(hero->second), cell);
}

void leave(const Long& heroId) {
    // Clears the two lists but not heroInDic, which the callers see to.
    std::erase(UserData.curMapHeroInUse, heroId);
    std::erase_if(Placements.herosHadDispatch, [&](const HeroPlace& place) { return place.heroId == heroId; });
}

ClipShow onUnitLayer(GridPoint cell) { return {.at = cellPoint(cell), .parent = battlefield().unitLayer.get()}; }
void playRemoval(GridPoint cell) { playOnce(wholeRun(), {"RemoveTower", BUILDERS}, onUnitLayer(cell)); }

// What heroes wear and the lord's gifts to them: they fight with it, so the first map asks for all of it. It adds to
// those who are known by then.
void askForBelongings() {
    // The flag is set only once heroes are known: with an empty list the first test ends the line,
    // and a later call tries again.
    if (UserData.hero.empty() || std::exchange(Placements.hadInitEquip, true)) return;
    Session::insistOnEach(CG_GOD_FIND_LISTMessage{});
    Session::insistOnEach(CG_Get_Bag_ListMessage{});
    Session::insistOnEach(CG_getHorseInfosMessage{});
    Session::insistOnEach(CG_CommanderSeal_ListMessage{});
    Session::insistOnEach(CG_CommanderAbility_ListMessage{});
    const auto mayWear = [](const HeroRef& hero) { return hero->grade >= HeroGrade::HOLY; };
    // Asked for only if at least one hero has the grade to wear such equipment.
    if (std::ranges::any_of(UserData.hero, mayWear)) Session::insistOnEach(CG_LegendEquip_ListMessage{});
}

}  // namespace

void MapManager::addTower(int buildingId, GridPoint cell, bool animate) {
    // Drops a clip still running for this cell, so that its end cannot raise the earlier building.
    Placements.towerBuilding.erase(cell);
    battlefield().removeMapSpace(cell);
    // Entered before the clip has played, so the cell counts as taken during the building too.
    Placements.towerHadBuild[cell] = buildingId;
    if (!animate) return raise(buildingId, cell);
    const std::string clip = "BuildTower" + std::to_string(buildingId);
    // The clip hangs on an entry of its own for each cell; erasing that entry, here or in
    // clearPlacements(), cancels it.
    playOnce(Placements.towerBuilding[cell], {clip, BUILDERS}, onUnitLayer(cell), [buildingId, cell] {
        Placements.towerBuilding.erase(cell);
        raise(buildingId, cell);
    });
    UnitsManager::markUnitOrder();
}

void MapManager::towerRebuildSuccess(int buildingId, GridPoint cell) {
    // heroInDic is left alone, so raise() can put the same hero into the new tower.
    UnitsManager::removeTower(cell);
    addTower(buildingId, cell);
    playRemoval(cell);
}

void MapManager::removeTowerSuccess(GridPoint cell) {
    // A tower taken away while still being built must not rise afterwards.
    Placements.towerBuilding.erase(cell);
    UnitsManager::removeTower(cell);
    battlefield().addMapSpace(cell, CurrentMap.spaceKey());
    Placements.towerHadBuild.erase(cell);
    // The hero leaves with his tower and is free for another.
    if (const auto hero = Placements.heroInDic.extract(cell)) leave(hero.mapped());
    playRemoval(cell);
}

void MapManager::heroDispatchSuccess(const Long& heroId, GridPoint cell) {
    // Without this he would sit in two towers. removeHero() also strikes him off both lists, and
    // the lines below enter him again.
    if (const auto before = getPosition(heroId); before && *before != cell) removeHero(*before);  // he has moved
    auto& inUse = UserData.curMapHeroInUse;
    if (std::ranges::find(inUse, heroId) == inUse.end()) inUse.push_back(heroId);
    auto& places = Placements.herosHadDispatch;
    // A hero has one place and a cell has one hero, so both the hero's old place and the cell's
    // old hero go.
    std::erase_if(places, [&](const HeroPlace& place) {
        return place.heroId == heroId || GridPoint{place.xIndex, place.yIndex} == cell;
    });
    places.push_back({heroId, cell.x, cell.y});
    const HeroRef hero = HeroUtil::getHeroByHeroID(heroId);
    // The place is already recorded, so heroListData() can seat him later, once the hero himself
    // is known.
    if (!hero) return;
    Long& seated = Placements.heroInDic[cell];
    // If hero 7 sits here and hero 9 is sent, the entry becomes 9, and 7 is struck off the heroes
    // in use. If 9 is here already, nothing changes.
    if (seated != heroId) std::erase(inUse, std::exchange(seated, heroId));  // another one is idle again
    UnitsManager::addHeroToTower(hero, cell);
}

void MapManager::virtualHeroDispatchSuccess(const Long& heroId, GridPoint cell) {
    const HeroRef hero = HeroUtil::getHeroByHeroID(heroId);
    if (!hero) return;
    // Enters only the seat: the lists of heroes in use and of those sent out stay as they are.
    Placements.heroInDic[cell] = heroId;
    UnitsManager::virtualAddHeroToTower(hero, cell);
}

void MapManager::removeHero(GridPoint cell) {
    const auto hero = Placements.heroInDic.extract(cell);
    if (!hero) return;
    leave(hero.mapped());
    // An empty reference takes the hero out and leaves the tower standing.
    UnitsManager::addHeroToTower({}, cell);
}

void MapManager::deleteHero(const Long& heroId) {
    if (const auto cell = getPosition(heroId)) removeHero(*cell);
    // Needed even after removeHero(): he may be on the lists without having a seat.
    leave(heroId);
}

std::optional<GridPoint> MapManager::getPosition(const Long& heroId) {
    for (const auto& [cell, hero] : Placements.heroInDic)
        if (hero == heroId) return cell;
    return {};
}

void MapManager::heroListData() {
    UserData.curMapHeroInUse.clear();
    // Goes through a copy, because heroDispatchSuccess() erases from this list and adds to it at
    // each turn.
    for (const auto& [heroId, x, y] : std::vector(Placements.herosHadDispatch)) heroDispatchSuccess(heroId, {x, y});
    askForBelongings();
    // The sign is reset before the event goes out, so one battle start is reported once.
    if (std::exchange(UserData.pveWarStartSign, false))
        EventManager::dispatchEvent(GameEvent(GameEvent::PVE_REFRESH_HERO_END));
}

void MapManager::clearPlacements() {
    Placements.towerBuilding.clear();
    Placements.towerHadBuild.clear();
    Placements.heroInDic.clear();
}
