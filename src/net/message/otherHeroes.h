/*
 * Puts the layout inherited from SideRankHeroes under an id of its own.
 */
#pragma once
#include "net/message/side.h"

struct GC_Loading_Other_HeroMessage : SideRankHeroes {
    static constexpr int type = 10294;
};
