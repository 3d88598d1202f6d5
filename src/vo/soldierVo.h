#pragma once
#include "base/number.h"
#include "data/soldier.h"
#include "vo/bagItemVo.h"

// One kind of the lord's soldiers.
struct SoldierVo : BagItemVo {
    const SoldierTemplateData* soldierTemp = nullptr;
    int max = 0;  // 0 while the kind is not active
    int point = 0, soul = 0, hasSoldier = 0, expandLevel = 0, growthLv = 0, growthPoint = 0;

    int code() const { return soldierTemp ? soldierTemp->soldierCode : 0; }
    int grade() const { return soldierTemp ? soldierTemp->grade : 0; }
    int isActive() const { return max != 0; }

    int attackTotal() const { return soldierTemp ? grown(soldierTemp->attack, soldierTemp->attackGrowth) : 0; }
    int hpTotal() const { return soldierTemp ? grown(soldierTemp->hp, soldierTemp->hpGrowth) : 0; }
    int defenseTotal() const { return soldierTemp ? grown(soldierTemp->defense, soldierTemp->defGrowth) : 0; }

private:
    int grown(int base, int growth) const {  // only the levels past the first fifty count
        const double steps = std::max(0.0, double(growthLv) - soldierTemp->startGrowth - 50);
        return toInt(base + steps * growth);
    }
};
