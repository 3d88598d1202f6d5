#pragma once
#include "net/wire/message.h"

// What nearly every feature takes from or adds to.
struct Lord {
    static constexpr const char* name = "lord";
    static constexpr int32_t ORDER_LIMIT = 30, PVP_ORDER_LIMIT = 10, GUIDE_STEPS = 4;

    int32_t level = 20, gold = 5000, exploit = 3000, soul = 200, heroGold = 100;
    Long exp = Long::of(int64_t(150)), silver = Long::of(int64_t(800'000));
    int32_t armyOrder = 20, pvpOrder = 5;
    Long grewAt{};  // when the last order grew back
    int32_t maxMap = 1, maxWave = 5, map = 1, wave = 5;
    int32_t guideStep = 31, vipLevel = 3, vipScore = 600;

    static Lord beginner() {  // who has won his first battle, and is led on from there
        Lord lord;
        lord.level = 2, lord.vipLevel = lord.vipScore = 0;
        lord.gold = 50, lord.silver = Long::of(int64_t(20'000));
        lord.maxWave = lord.wave = lord.guideStep = 2;
        return lord;
    }
    static Lord veteran() {  // for whom every feature is open
        Lord lord;
        lord.level = 120, lord.vipLevel = 10;
        lord.gold = 500'000, lord.silver = Long::of(int64_t(90'000'000));
        lord.maxMap = 3, lord.maxWave = 1500;
        return lord;
    }

    void fields(Fields& f) {
        f(level, gold, exploit, soul, heroGold, exp, silver, armyOrder, pvpOrder, grewAt, maxMap, maxWave, map, wave,
          guideStep, vipLevel, vipScore);
    }
};
