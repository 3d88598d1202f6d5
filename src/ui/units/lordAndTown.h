#pragma once
#include "base/point.h"

// Who goes about on a map besides the fighting: the townspeople, and the lord, who in a battle is a tower that moves.
namespace UnitsManager {

void runWalkers();     // one frame of them, on the maps
bool sendLord(Point);  // where the player clicked; false: nobody awaits that

void addZhuGongNPC();
void initZhuGongPosition();

}  // namespace UnitsManager
