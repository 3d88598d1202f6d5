#pragma once
#include <map>

#include "net/newestState.h"
#include "util/heroUtil.h"

inline std::map<Long, NewestState> HeroNews;  // a list that was asked for before doesn't know of it

// After an answer that tells of him alone: his figures are worked out anew, and his tower hears of it.
inline void heroChanged(HeroVo& hero) {
    HeroNews[hero.id].takes();
    hero.invalidateAttack();
    hero.invalidateAttri();
    HeroUtil::heroDataChanged(hero);
}
