#pragma once
#include <vector>

#include "net/message/equipList.h"

struct Player;
void stockWorkshop(Player&);  // pieces for every tab of the workshop and of the holy forge

// What may be used up, the least worth first: it lies in the bag, and the player has not locked it.
std::vector<EquipItemBean> sparePieces(Player&);
