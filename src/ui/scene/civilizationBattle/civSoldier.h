#pragma once
#include "ui/scene/civilizationBattle/civCityItem.h"

// A troop on its way from one city to another.
class CivSoldier final : public View {
public:
    CivSoldier(const CivCityItem& from, CivCityItem& to, int soldiers);
    const int camp;
    const Weak<CivCityItem> target;

    bool march(double milliseconds);  // false: it has arrived, or is no more
    int soldierNum() const { return _soldierNum; }
    void soldierNum(int);

private:
    int _soldierNum = 0;
    double _speed = 60;  // pixels in a second
    Ref<GameTextField> _count;
};
