#pragma once
#include "ui/kit/digitSlot.h"
#include "vo/heroVo.h"

// Who the boss of all players is, and how much of his blood this fight has taken.
class SuperBossInBattleCanvas final : public View {
public:
    SuperBossInBattleCanvas(const HeroVo& boss, bool isFoodBoss);  // of that one nothing is counted
    void totalHurt(double shown);

private:
    double _lastHurt = 0;
    Ref<DigitSlot> _totalHurtSp;
    Life _life;
};
