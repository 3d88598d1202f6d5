#pragma once
#include <map>

#include "net/newestState.h"
#include "util/heroUtil.h"

inline std::map<Long, NewestState> EquipNews;  // a list that was asked for before doesn't know of it

// After an answer that tells of it alone: its figures are worked out anew, and those of who wears it.
inline void equipChanged(EquipVo& piece) {
    EquipNews[piece.id].takes();
    piece.invalidateAttack();
    if (!piece.heroId.isZero()) HeroUtil::invalidateEquipAppend();
}
