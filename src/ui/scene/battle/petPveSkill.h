#pragma once
#include "ui/scene/battle/skillSlot.h"

// The pet's skill, above the skill bar: it strikes at once, without being aimed.
class PetPveSkill final : public SkillSlot {
public:
    explicit PetPveSkill(std::function<void(const SkillVo&)> use) : _use(std::move(use)) {}

    void update(const SkillVo&) override;
    void checkMagic();  // whether there is enough

private:
    void press() override;

    const std::function<void(const SkillVo&)> _use;
};
