#pragma once
#include <string>

#include "base/number.h"
#include "data/combat.h"
#include "runtime/ref.h"

class Tower;

// A battle skill ready for use: a hero's, the lord's or the pet's.
struct SkillVo : SkillTemplateData {
    explicit SkillVo(const SkillTemplateData& row)
        : SkillTemplateData(row), effectData(::effectData().find(row.effectId)) {}

    const EffectTemplateData* effectData;  // what it does to those it hits; null: nothing more
    double attack = 0;                     // damage of a hit in ten-thousandths; the battle sets it
    Weak<Tower> tower;                     // whose hero owns it

    int hitHarm() const { return toInt(attack * 0.0001); }
    int harmTotal() const { return toInt(double(hitHarm()) * num * triggerNum); }
};
