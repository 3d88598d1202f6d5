#pragma once
#include <memory>

#include "vo/attributes.h"
#include "vo/bagItemVo.h"

// A legend item; a hero wears at most one.
struct LegendVo : BagItemVo {
    Long heroId;       // who wears it; zero: nobody
    int heroCode = 0;  // the only hero who may; 0: any
    int grade = 0, level = 0, exp = 0, starLv = 0, actionLv = 0, actionExp = 0, skillId = 0;
    Attributes figures;
};
using LegendRef = std::shared_ptr<LegendVo>;
