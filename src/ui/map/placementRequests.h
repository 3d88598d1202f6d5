#pragma once
#include "base/life.h"
#include "base/long.h"
#include "data/map.h"
#include "net/followUp.h"

// Asks the server of the map that is shown now. Elsewhere nothing is asked, which counts as refused.
namespace PlacementRequests {
void insertTower(const Long& heroOrBuilding, GridPoint, FollowUp = {});
void insertHero(const Long& heroId, GridPoint, FollowUp = {});
void removeHero(const Long& heroId, GridPoint);
void removeTower(int towerId, GridPoint);
void transformTower(int nextTowerId, GridPoint, Call heroTooLow);  // the last when its hero must rise first

void askForMap();  // again, as it may have changed

// For `refused` of any of them: after a lost answer nobody knows what stands there, so the map is asked for.
FollowUp::Refused elseAskForMap(FollowUp::Refused = {});
}  // namespace PlacementRequests
