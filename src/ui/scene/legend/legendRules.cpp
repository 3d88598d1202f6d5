/*
 * Works out what the legend screens need to know from the item and the template tables: unlocked
 * rows, repeated kinds, cost and chance texts, warnings before a replacement, and the kinds and
 * goals of automatic rolls. The functions keep no state and change no item.
 */
#include "ui/scene/legend/legendRules.h"

#include <set>

#include "base/number.h"
#include "util/bagItem.h"

using LegendRules::Inscription;

namespace {
const Inscription* inscriptionOf(const LegendMwBean& row) {
    // Null stands for an empty row as well as for a code that the table lacks; the callers skip
    // both.
    return row.curCode ? legendInscriptionInfoData().find(row.curCode) : nullptr;
}
// Kinds 0 and 1 both accept every inscription, but never a null one.
bool isOfKind(const Inscription* one, int kind) { return one && (kind == 0 || kind == 1 || one->skillType == kind); }
}  // namespace

int LegendRules::unlockedRows(int starLv) {
    const auto* row = legendEquipStarData().find(starLv);
    if (!row) row = legendEquipStarData().find(--starLv);  // the highest star has none
    // A row with an empty text defers to the star below it, one step only. At a top star of 10
    // without a row, 9 is read, and if its text is empty, 8.
    if (row && row->unlockInscription.empty()) row = legendEquipStarData().find(starLv - 1);
    return row ? toInt(row->unlockInscription) : 0;
}

bool LegendRules::isNeedRepairEquip(const LegendVo& item) {
    std::set<int> kinds;
    for (const auto& row : item.mwList)
        if (const auto* one = inscriptionOf(row); one && !kinds.insert(one->skillType).second) return true;
    return false;
}

std::string LegendRules::costLine(const Prize& cost, int thousandths) {
    const std::string name = EquipUtil::getBagItemVo(cost).name;
    // The factor is in thousandths: 50 pieces at 800 cost 40.
    return name.empty() ? "" : "消耗" + name + ":" + numberText(double(cost.itemNum) * thousandths / 1000);
}

std::string LegendRules::starChance(const LegendEquipStarTemplateData& star, const LegendDeedTemplateData* deed) {
    const std::string rate = numberText(star.successRate / 100.0) + "%";
    // Four characters at most are kept of the deed's share, the decimal point included.
    return deed ? rate + "+" + numberText(deed->starAdd / 100.0).substr(0, 4) + "%" : rate;
}

std::string_view LegendRules::replaceWarning(const Inscription* current, const Inscription& pending) {
    if (!current) return {};
    if (pending.grade < current->grade) return "当前铭文品质低于已有铭文品质，是否替换？";
    // Within one grade only inscriptions of the same kind are compared, by their codes; an equal
    // code also brings the warning.
    if (pending.skillType == current->skillType && pending.codeId <= current->codeId)
        return "新铭文比当前铭文效果较低，是否替换？";
    return {};
}

std::vector<int> LegendRules::autoKinds(const LegendMwBean& row, const LegendVo& item) {
    const auto* const own = inscriptionOf(row);
    std::set<int> leftOut;
    // Kinds held by other rows are left out, as they would repeat. The row's own kind stays on
    // offer, since a roll replaces it.
    for (const auto& other : item.mwList)
        if (const auto* one = inscriptionOf(other); one && (!own || one->skillType != own->skillType))
            leftOut.insert(one->skillType);
    // Positions 1, 2 and 4 leave out the rules of posType 2, the remaining ones those of posType
    // 1.
    const int otherPositions = row.index == 1 || row.index == 2 || row.index == 4 ? 2 : 1;
    for (const auto& rule : legendInscriptAutoData())
        if (rule.posType == otherPositions) leftOut.insert(rule.skillType);
    std::vector<int> kinds;
    for (const auto& rule : legendInscriptAutoData())
        if (!leftOut.contains(rule.skillType)) kinds.push_back(rule.skillType);
    return kinds;
}

bool LegendRules::AutoGoal::isMetBy(const Inscription* roll) const {
    return isOfKind(roll, kind) && roll->grade >= grade;
}

bool LegendRules::AutoGoal::isOutdoneBy(const Inscription* current) const {
    constexpr int BEST_OF_GRADE = 20;  // divides its code
    // A current inscription that meets the goal outdoes it through a higher grade, or within the
    // grade through a code such as 40, which 20 divides.
    return isMetBy(current) && (current->grade > grade || current->codeId % BEST_OF_GRADE == 0);
}
