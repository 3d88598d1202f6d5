/*
 * Carries a single list of prizes, which may be empty.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

struct GC_RobFoodRewardListMessage {
    static constexpr int type = 13711;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(items); }
};
