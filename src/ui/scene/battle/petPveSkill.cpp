#include "ui/scene/battle/petPveSkill.h"

#include "globals/userData.h"

void PetPveSkill::press() {
    if (!isReady() || !UserData.isInPveFighting || UserData.magic < data()->magicCost) return;
    _use(*data());
    cdRun();
}
