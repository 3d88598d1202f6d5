#pragma once
#include "base/life.h"
#include "base/long.h"
#include "data/map.h"

// Asks the server of the map that is shown now. Elsewhere nothing is asked.
namespace PlacementRequests {
void insertTower(const Long& heroOrBuilding, GridPoint);
void insertHero(const Long& heroId, GridPoint);
void removeHero(const Long& heroId, GridPoint);
void removeTower(int towerId, GridPoint);
void transformTower(int nextTowerId, GridPoint, Call heroTooLow);  // the last when its hero must rise first
}  // namespace PlacementRequests
