#pragma once
#include <map>

#include "net/message/barracks.h"
#include "net/message/commander.h"
#include "vo/heroVo.h"
#include "vo/soldierVo.h"

namespace SoldierUtil {
SoldierVo getSoldierVoByTempID(int soldierCode);                      // not activated; without a row its code() is 0
std::map<int, SoldierVo> soldiersOf(const GC_Soldier_InfosMessage&);  // by code; unknown codes are left out

// One for each kind of a category: the highest that is owned, or else the lowest. The activated and better come first.
std::vector<SoldierVo> getSoldierDataByType(int category, const std::map<int, SoldierVo>& owned);

Attributes bonusOf(const std::vector<LedSoldiers::Troop>&);
void updateSoldierNum(HeroVo&, const std::vector<LedSoldiers::Troop>&);

// How many of a kind a hero can lead, when so many points of his ability are left for it.
int mostToLead(const SoldierSlot&, int64_t points);
}  // namespace SoldierUtil

namespace SealUtil {
std::vector<HeroRef> getComAbilityList();  // the heroes who hold a seal, in the roster's order
}
