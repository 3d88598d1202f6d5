#pragma once
#include "globals/horseSwitch.h"
#include "vo/equipVo.h"

// The player's horses. A hero rides at most one.
namespace HorseUtil {

inline constexpr bool HORSE_OPEN_STAR = true;

bool hadHorseOn(const Long& heroId);
std::vector<EquipRef> freeHorses();
EquipRef getCodeHorseOnHeroFromPool(int code, const Long& heroId);  // null: the hero rides no such horse

void horseOnHandle(const Long& heroId, const Long& horseId);   // the one that it rode before is free again
void horseOffHandle(const Long& heroId, const Long& horseId);  // unless he rides another one by now
void horseOff(const Long& heroId);                             // whichever he rides

void askAnew();  // asks for them after a change, which a list that is under way may not know yet

}  // namespace HorseUtil
