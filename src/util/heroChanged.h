#pragma once
#include "util/heroUtil.h"

// After a new level, post or star: his figures are worked out anew, and his tower hears of it.
inline void heroChanged(HeroVo& hero) {
    hero.invalidateAttack();
    hero.invalidateAttri();
    HeroUtil::heroDataChanged(hero);
}
