#pragma once
#include <vector>

#include "net/message/equipList.h"
#include "vo/equipVo.h"
#include "vo/heroVo.h"

// Picks from the player's equipment.
namespace EquipUtil {

// Of what a reply has listed, what a screen works on. None but the bag shows what lies in the temporary bag.
enum class EquipUse { putOn, strengthen, offer, jewelry };
bool suits(EquipUse, const EquipVo&);
std::vector<EquipRef> listedFor(EquipUse, const GC_Send_Bag_ListMessage&);

std::vector<EquipRef> getCodeEquipFormPool(int code);
// What may be used up, the least worth first: it lies in the bag, and the player has not locked it.
std::vector<EquipRef> getSpareEquip(int code);
EquipRef getCodeEquipOnHeroFromPool(int code, const Long& heroId);  // null: the hero wears none

// For a hero's bonds: the pieces that the server names, and all that could take part. A code that the player lacks
// stands there as a new piece.
std::vector<EquipRef> getHeroComboSuitEquipList(const HeroVo&);
std::vector<EquipRef> getHeroComboSuitAllEquipList(const HeroVo&);

}  // namespace EquipUtil
