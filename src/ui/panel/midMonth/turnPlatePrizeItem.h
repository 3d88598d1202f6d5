#pragma once
#include "ui/panel/common/prizeItem.h"

// A slot of a wheel: its prize, and the lamp that runs over it.
class TurnPlatePrizeItem final : public View {
public:
    TurnPlatePrizeItem();
    void update(const Prize&);
    void clear();  // takes the lights off; the prize stays
    void startShinning();
    void showSelectedEffect();

private:
    Ref<Shape> light(double alpha);
    Ref<PrizeItem> _item;
    Ref<Shape> _lamp, _won;
    Life _flash;
};
