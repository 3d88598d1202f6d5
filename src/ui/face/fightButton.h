#pragma once
#include "ui/kit/view.h"

// Leads into the next wave, for an order to the army. What is left of those stands on it.
class FightButton final : public View {
public:
    FightButton();
    void updateArmyOrder();

private:
    Ref<GameTextField> _armyOrder;
    Life _life;
};
