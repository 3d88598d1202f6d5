#include "ui/units/skillEffect.h"

SkillEffect::SkillEffect(const SkillVo& skill) : _skill(skill) {}
void SkillEffect::init(std::optional<Point>) {}
void SkillEffect::clear() {}
