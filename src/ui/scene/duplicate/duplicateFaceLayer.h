#pragma once
#include "ui/kit/view.h"

// Over the map of a special copy: the copies that the player may still play, and the way into the battle.
class DuplicateFaceLayer final : public View {
public:
    DuplicateFaceLayer();
    void updateDieOrder(int left);

private:
    Ref<GameTextField> _orders;
};
