#pragma once
#include "net/message/placement.h"

// Every idle hero onto the map with one button, and all towers away with another.
namespace MapManager {

void getAllHeroToShangZhen();  // looks the heroes up anew, then asks the server
void addAllHeroToMap(const GCInsertManyTowerMessage&);

void removeAllTowerToMap();
void removeAllTowerToMapSuccess();

}  // namespace MapManager
