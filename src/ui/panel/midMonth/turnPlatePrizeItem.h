#pragma once
#include "ui/kit/lampRing.h"
#include "ui/panel/common/prizeItem.h"

// A slot of a wheel: its prize, and the lamp that runs over it.
class TurnPlatePrizeItem : public Lamp {
public:
    TurnPlatePrizeItem();
    void update(const Prize&);  // one that no table knows leaves it empty
    void clear() override;
    void startShinning() override;
    void showSelectedEffect() override;

private:
    Ref<Shape> light(double alpha);
    Ref<PrizeItem> _item;
    Ref<Shape> _lamp, _won;
    Life _flash;
};
