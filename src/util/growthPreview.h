#pragma once
#include <string>
#include <vector>

#include "data/battlefieldSkill.h"
#include "vo/equipVo.h"

// What growing a piece or a skill by one step would change: "Attack 12 → 13". Windows show the lines in their own
// fields with showGrowth().
struct GrowthLine {
    std::string label, value;
    double current = 0;  // the number that `value` begins with
};

namespace EquipUtil {

// From one piece to the one that it becomes, which may have figures that it lacked.
std::vector<GrowthLine> getChange(const Attributes& now, const Attributes& next);
std::vector<GrowthLine> getAttriStrong(const EquipVo&);          // the next strengthening level
std::vector<GrowthLine> getJewelryStarUpNature(const EquipVo&);  // the next star
std::vector<GrowthLine> getZhuGongAttriLvUp(const EquipVo&);     // the next star of the lord's gear
std::vector<GrowthLine> getZhuGongRecast(const EquipVo&);        // the lord's gear as it is
std::vector<GrowthLine> getZhuGongRecastLvUp(const EquipVo&);    // recast once more
std::vector<GrowthLine> getBattleFieldSkill(const BattlefieldSkillTemplateData&);

}  // namespace EquipUtil
