/*
 * Puts idle heroes on the map in one request, or takes all towers away in another. Once the heroes
 * are loaded, addAllTowerToMap() pairs the strongest idle ones with the best free cells and adds
 * what already stands or is rising. The map itself is changed only when a reply is applied:
 * addAllHeroToMap() replaces the tower on each cell named, and removeAllTowerToMapSuccess() clears
 * the built cells. Both requests leave a refusal to elseAskForMap().
 */
#include "ui/map/allHeroes.h"

#include <cmath>

#include "com/zolt/global/global.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "net/serviceManager.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/map/mapSpace.h"
#include "ui/map/placement.h"
#include "ui/map/placementRequests.h"
#include "ui/scene/sceneManager.h"
#include "ui/units/tower.h"
#include "ui/units/unitsManager.h"
#include "util/heroUtil.h"

namespace {

using Entry = CGInsertManyTowerMessage::Entry;

bool isEven(int kind) { return kind % 2 == 0; }
bool isPlaced(const HeroVo& hero) { return std::ranges::count(UserData.curMapHeroInUse, hero.id) > 0; }

// A building is named by its kind, its branch and its level; one of the first level by its kind alone.
int buildingOf(int kind, int trait, int superSkill) {
    if (trait == 1) return kind;
    const std::string digits = std::to_string(superSkill);  // it starts with the building that it belongs to
    // The second digit is the branch: kind 3, trait 4 and superSkill 325 give 324. Without a
    // second digit an odd kind takes branch 1 and an even one branch 2, so kind 3 gives 314.
    const int branch = superSkill && digits.size() > 1 ? digits[1] - '0' : isEven(kind) ? 2 : 1;
    return kind * 100 + branch * 10 + trait;
}

int wayToStart(GridPoint cell, const MapTemplateData& map) {
    // Remains the result for a map without start points; all cells then tie and wayToMiddle()
    // alone decides.
    int nearest = 100'000;
    const Point at = cellPoint(cell);
    for (const auto [x, y] : map.startPointArr) {
        const double dx = std::trunc(at.x) - std::trunc(x * ConstObject.unitWidth()),
                     dy = at.y - y * ConstObject.unitHeight;
        // Cut to a whole number, so cells at almost the same distance tie and are told apart by
        // wayToMiddle().
        nearest = std::min(nearest, static_cast<int>(std::hypot(dx, dy)));
    }
    return nearest;
}

double wayToMiddle(GridPoint cell) {
    const Point at = cellPoint(cell);
    return std::hypot(at.x - Global.GAME_WIDTH() / 2.0, at.y - Global.GAME_HEIGHT / 2.0);
}

// The nearest to the road first. Of those the middle ones, which reach most of it and lie beneath no icon.
std::vector<GridPoint> freeCells(const MapTemplateData& map) {
    std::vector<GridPoint> cells;
    for (const GridPoint cell : map.mapSpace) {
        const auto* space = battlefield().mapSpace(cell);
        if (!Placements.towerHadBuild.contains(cell) && space && space->enable() && space->visible)
            cells.push_back(cell);
    }
    std::ranges::stable_sort(cells, {},
                             [&](GridPoint cell) { return std::pair(wayToStart(cell, map), wayToMiddle(cell)); });
    return cells;
}

std::vector<HeroRef> idleHeroes(size_t wanted) {  // the strongest, and those of even kinds in front
    // Sorts the player's own list in place, so its new order is seen wherever that list is read.
    std::ranges::stable_sort(UserData.hero, std::greater(), &HeroVo::pvpAllFight);
    std::vector<HeroRef> idle;
    // Never takes more than wanted, which lets the caller give hero i the cell i.
    for (const auto& hero : UserData.hero)
        if (idle.size() < wanted && !isPlaced(*hero)) idle.push_back(hero);
    // Only reorders those already picked by strength. With two wanted, from 90 of an odd kind, 80
    // of an even and 70 of an odd, 90 and 80 are picked and 80 gets the first cell.
    std::stable_partition(idle.begin(), idle.end(), [](const HeroRef& hero) { return isEven(hero->type); });
    return idle;
}

HeroRef heroAt(GridPoint cell) {  // also while he is on his way there
    const auto at = [&](const HeroPlace& place) { return GridPoint{place.xIndex, place.yIndex} == cell; };
    const auto place = std::ranges::find_if(Placements.herosHadDispatch, at);
    return place == Placements.herosHadDispatch.end() ? nullptr : HeroUtil::getHeroByHeroID(place->heroId);
}

Entry standing(GridPoint cell, int building, const HeroRef& hero) {
    // A tower without a hero keeps its present building and goes out with an empty hero id; with a
    // hero the building is worked out from his data.
    if (!hero) return {.heroId = {}, .xIndex = cell.x, .yIndex = cell.y, .heroCode = 0, .towerCode = building};
    return {hero->id, cell.x, cell.y, hero->heroCode, buildingOf(hero->type, hero->trait, hero->superSkill)};
}

void addAllTowerToMap() {
    const auto* map = MapManager::mayPlace() ? CurrentMap.mapData : nullptr;  // else another one is still shown
    if (!map || UserData.curMapHeroInUse.size() >= map->mapSpace.size()) return;
    const auto cells = freeCells(*map);
    const bool someIdle = std::ranges::any_of(UserData.hero, [](const auto& hero) { return !isPlaced(*hero); });
    const auto heroes = idleHeroes(cells.size());
    // With nobody idle it goes on even if no cell is free, and the message then holds just the
    // towers standing or rising.
    if (cells.empty() && someIdle) return;
    CGInsertManyTowerMessage all;
    for (size_t i = 0; i < heroes.size(); ++i) {
        const HeroVo& hero = *heroes[i];
        const int superSkill = HeroUtil::getHeroItem(hero.id, hero.heroCode)->superSkill;
        all.towers.push_back(
            {hero.id, cells[i].x, cells[i].y, hero.heroCode, buildingOf(hero.type, hero.trait, superSkill)});
    }
    for (const auto& tower : Units.towers) {
        const HeroRef hero = tower->heroData();
        // A tower may have no hero yet; then the one sent to its cell is looked up.
        all.towers.push_back(standing(tower->cell(), tower->data().id, hero ? hero : heroAt(tower->cell())));
    }
    for (const auto& [cell, rising] : Placements.towerBuilding)
        all.towers.push_back(standing(cell, Placements.towerHadBuild.at(cell), heroAt(cell)));
    send(all, wholeRun(), {.refused = PlacementRequests::elseAskForMap(), .carries = PlacedOn()});
}

}  // namespace

void MapManager::getAllHeroToShangZhen() { send(CG_Loading_HeroMessage{}, sceneLife(), {.done = addAllTowerToMap}); }

void MapManager::addAllHeroToMap(const GCInsertManyTowerMessage& reply) {
    for (const auto& [heroId, towerCode, x, y] : reply.towers) {
        // Skipped before anything is removed, so an unknown hero leaves the cell as it was.
        if (!HeroUtil::getHeroByHeroID(heroId)) continue;
        // The request also names occupied cells, so the old tower has to go before the new one is
        // added.
        UnitsManager::removeTower({x, y});
        addTower(towerCode, {x, y});
        heroDispatchSuccess(heroId, {x, y});
    }
}

void MapManager::removeAllTowerToMap() {
    if (Units.towers.empty() || !mayPlace()) return;
    send(CG_RemoveAllTowersMessage{}, wholeRun(),
         {.refused = PlacementRequests::elseAskForMap(), .carries = PlacedOn()});
}
void MapManager::removeAllTowerToMapSuccess() {
    // Walks a copy, so that a removal which changes towerHadBuild cannot upset the loop.
    for (const auto& [cell, building] : std::map(Placements.towerHadBuild)) removeTowerSuccess(cell);
}
