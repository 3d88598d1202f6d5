#pragma once
#include "globals/userData.h"
#include "vo/equipVo.h"

// The player's pieces of equipment and who wears them. One object stands for one piece, wherever it is shown.
namespace EquipUtil {

EquipRef getItem(const Long& id, int code);          // made and added when it is not held; code 0: any, and null then
EquipRef getEquipByID(const Long& id);               // null: not held
EquipRef getZhuGongEquip(const Long& id, int code);  // what the lord wears; put into its slot when it is new
void dropItem(const Long& id);                       // sold or used up, also from the hero who wears it

int positionAt(int place, const EquipTemplateData&);  // the universal slot takes gear of all positions
void addEquipOn(const EquipRef&);                     // as its own heroId and position say

// From the list of free pieces onto a hero, and back to its end; what sat in the slot comes off.
void equipOnHandle(const Long& heroId, const Long& equipId, std::vector<EquipRef>& free, int place = 3);
void equipOffHandle(const Long& heroId, const Long& equipId, std::vector<EquipRef>& free);
void allEquipOff(const Long& heroId);
bool hadEquipOn(const Long& heroId);

}  // namespace EquipUtil
