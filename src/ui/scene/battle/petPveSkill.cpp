/*
 * A slot whose press uses the skill and starts its cooldown at once, provided that it is ready and
 * a wave battle is running.
 */
#include "ui/scene/battle/petPveSkill.h"

#include "globals/userData.h"
#include "util/skillUtil.h"

void PetPveSkill::update(const SkillVo& skill) {
    SkillSlot::update(skill);
    tooltip(*this, SkillUtil::getPetPveSkillTip(skill));
    checkMagic();
}

void PetPveSkill::checkMagic() { lacks(data() && UserData.magic < data()->magicCost); }

void PetPveSkill::press() {
    if (!isReady() || !UserData.isInPveFighting) return;
    _use(*data());
    cdRun();
}
