#pragma once
#include "base/point.h"
#include "runtime/ref.h"

class Npc;

// Who goes about besides the fighting: the townspeople, and the lord, who on the maps is a figure and in a battle a
// tower that moves.
namespace UnitsManager {

void runWalkers();      // one frame of them, on the maps
bool sendLord(Point);   // where the player clicked; false: nobody awaits that
void selectLord(bool);  // the next click on the ground sends him there

void addZhuGongNPC();  // once he and the map are known
void initZhuGongPosition();
void lordRests();  // as the map is left: nothing awaits him

void addRoleTower();       // into a battle, if the player has him
void setRoleTowerAbove();  // in front of the others
void removeRoleTower();    // out of it
void removeRole();         // and he is not seen on the map that follows

void addNpc(const Ref<Npc>&);
void removeNpc(Npc&, bool withGift = false);
void removeAllNpc();
void npcDropNum(int npcId);  // its gift was collected

}  // namespace UnitsManager
