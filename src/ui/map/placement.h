#pragma once
#include <map>
#include <optional>

#include "base/life.h"
#include "data/map.h"
#include "net/message/homeMap.h"

// Which tower stands on which build cell, and who is in it. The server decides every placement; these operations apply
// what it has confirmed.
struct PlacementState {
    std::map<GridPoint, int> towerHadBuild;   // its building; no free cell lies there
    std::map<GridPoint, Long> heroInDic;      // also while the tower is still being built
    std::map<GridPoint, Life> towerBuilding;  // those that rise just now
    std::vector<HeroPlace> herosHadDispatch;  // as the map came, and as it has changed since
    bool hadInitEquip = false;
};
inline PlacementState Placements;

namespace MapManager {

void addTower(int buildingId, GridPoint, bool animate = false);
void towerRebuildSuccess(int buildingId, GridPoint);  // it is another one now, with the same hero
void removeTowerSuccess(GridPoint);

void heroDispatchSuccess(const Long& heroId, GridPoint);
void virtualHeroDispatchSuccess(const Long& heroId, GridPoint);  // its skill alone, without showing it
void removeHero(GridPoint);
void deleteHero(const Long& heroId);  // from wherever it stands
std::optional<GridPoint> getPosition(const Long& heroId);

void heroListData();  // the map's heroes go into their towers, as the hero list has them now

void clearPlacements();

}  // namespace MapManager
