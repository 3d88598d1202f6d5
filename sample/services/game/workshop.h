#pragma once
#include <vector>

#include "net/message/equipList.h"

struct EquipHolyUpRankTemplateData;
struct Player;
void stockWorkshop(Player&);  // pieces for every tab of the workshop and of the holy forge

// What may be used up, the least worth first: it lies in the bag, and the player has not locked it.
std::vector<EquipItemBean> sparePieces(Player&);

const EquipHolyUpRankTemplateData* holyRankOf(const EquipItemBean&, int32_t above = 0);  // null: it has none
