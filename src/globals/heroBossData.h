#pragma once
#include <vector>

#include "net/data/bossDrop.h"

// Bosses that heroes fight alone.
struct HeroBossDataState {
    int foodBossId = 0;
    double curHp = 0, totalHp = 0;          // of the hero boss, in hundredths; 0: not known
    int getMaxNum = 0;                      // drops of his that the player has room for
    std::vector<BossDrop> fightLBDropList;  // of the fight that comes next
    std::vector<BossDrop> willGetPropList;  // those that the player has picked up in it
};
inline HeroBossDataState HeroBossData;
