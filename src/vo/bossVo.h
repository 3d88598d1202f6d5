/*
 * Extends a hero with two numbers, both zero until set.
 */
#pragma once
#include "vo/heroVo.h"

struct BossVo : HeroVo {
    int section = 0, pokerId = 0;
};
using BossRef = std::shared_ptr<BossVo>;
