#pragma once
#include "data/legendEquip.h"
#include "vo/legendVo.h"

// What the legend screens work out themselves.
namespace LegendRules {

using Inscription = LegendInscriptionInfoTemplateData;

int unlockedRows(int starLv);
bool isNeedRepairEquip(const LegendVo&);  // two of its inscriptions are of one kind

std::string costLine(const Prize&, int thousandths = 1000);  // "" for an unknown item
std::string starChance(const LegendEquipStarTemplateData&, const LegendDeedTemplateData*);

std::string_view replaceWarning(const Inscription* current, const Inscription& pending);  // "": it is no worse
std::vector<int> autoKinds(const LegendMwBean& row, const LegendVo&);

struct AutoGoal {  // what the automatic inscription rolls for
    int kind = 0, grade = 1, count = 0;
    bool isMetBy(const Inscription* roll) const;
    bool isOutdoneBy(const Inscription* current) const;
};

}  // namespace LegendRules
