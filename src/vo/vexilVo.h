#pragma once
#include <memory>

#include "vo/bagItemVo.h"

// A banner: codes below 2000 stand before a formation, the others are carried by a hero.
struct VexilVo : BagItemVo {
    explicit VexilVo(int code);

    int lv = 0, type = 0;
    int addType = 0;  // a formation carries one banner of each kind of bonus
    Long heroId;      // who carries it
};
using VexilRef = std::shared_ptr<VexilVo>;
