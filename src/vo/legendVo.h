#pragma once
#include <memory>

#include "net/data/legendBean.h"
#include "vo/attributes.h"
#include "vo/bagItemVo.h"

// A legend item; a hero wears at most one.
struct LegendVo : BagItemVo {
    Long heroId;       // who wears it; zero: nobody
    int heroCode = 0;  // the only hero who may; 0: any
    int grade = 0, level = 0, exp = 0, starLv = 0, actionLv = 0, actionExp = 0, skillId = 0;
    std::vector<LegendElement> infoList;
    std::vector<LegendMwBean> mwList;
    Attributes figures;

    void invalidateAttack();  // after its level or grade changed
    int64_t attackShow() const { return figures.attack / 100; }
    int64_t hpShow() const { return figures.hp / 100; }
};
using LegendRef = std::shared_ptr<LegendVo>;
