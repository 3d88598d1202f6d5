/*
 * Loads the names of attack types, the effects, the skills and the harm rates, each keyed by its
 * first column. A skill refers to its effect by id. Its type is an attack type, the number that
 * of() turns into a rate for one monster type.
 */
#include "data/combat.h"

#include <cmath>

#include "base/number.h"

namespace {

Table<std::string> attackTypes;
Table<EffectTemplateData> effects;
Table<SkillTemplateData> skills;
Table<HarmRateTemplateData> harmRates;

// Rates of effects count in whole hundredths below ten: 0.29 * 100 falls just short of 29 and gives 0.28.
double hundredths(double value) { return toInt(std::fmod(value * 100, 1000)) * 0.01; }

const TableFile attackTypeFile("app_atttype.csv", attackTypes, [](const Row& row, std::string& name) {
    name = row.text(1);
    return row.i(0);
});
const TableFile effectFile("app_effect.csv", effects, [](const Row& row, EffectTemplateData& d) {
    row(0, d.id, d.type, d.slowRate, d.slowTime, d.harmRate, d.triggerTime, d.triggerNum, d.mcKey, d.des);
    // Whole tens are lost here: 12.5 becomes 1250, 250 after the remainder, and 2.5 in the end.
    d.slowRate = hundredths(d.slowRate);
    d.harmRate = hundredths(d.harmRate);
    return d.id;
});
const TableFile skillFile("app_skill.csv", skills, [](const Row& row, SkillTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.type, d.baseAttack, d.groundAttackRate, d.effectId, d.range,
        d.groundAttRange, d.cd, d.domainKey, d.effectKey, d.selectedKey, d.magicCost, d.num, d.triggerNum,
        d.specialSkill);
    return d.id;
});
const TableFile harmRateFile("app_harmRate.csv", harmRates, [](const Row& row, HarmRateTemplateData& d) {
    row(0, d.monsterType, d.typeName);
    // Attack type 1 stands in column 2 and type 10 in column 11; slot 0 has no column and stays 0.
    for (size_t type = 1; type < d.harmRateItems.size(); ++type) d.harmRateItems[type] = row.n(type + 1);
    return d.monsterType;
});

}  // namespace

double HarmRateTemplateData::of(int attackType) const {
    // With eleven slots, types 1 to 10 pass; any other number gives 0, so the array is never
    // indexed out of range.
    if (attackType < 1 || static_cast<size_t>(attackType) >= harmRateItems.size()) return 0;
    const double rate = harmRateItems[attackType];
    // NaN would spread through every product it enters, so it counts as no harm.
    return std::isnan(rate) ? 0 : rate;
}

const Table<std::string>& attackTypeData() { return attackTypes; }
const Table<EffectTemplateData>& effectData() { return effects; }
const Table<SkillTemplateData>& skillData() { return skills; }
const Table<HarmRateTemplateData>& harmRateData() { return harmRates; }
