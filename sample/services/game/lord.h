#pragma once
#include <algorithm>

#include "net/wire/message.h"

// What nearly every feature takes from or adds to.
struct Lord {
    static constexpr const char* name = "lord";
    static constexpr int32_t PVP_ORDER_LIMIT = 10, GUIDE_STEPS = 3;
    static constexpr int32_t WAVES = 20;                                   // of a map
    static constexpr int32_t LAST_MAP = 12, LAST_WAVE = LAST_MAP * WAVES;  // that the sample has
    static constexpr int32_t ORDER_TABLET = 1;                             // an item that brings new orders
    static inline int32_t firstLevel = 20, firstWave = 5;                  // of new characters; see lordOrders.cpp

    int32_t level = firstLevel, gold = 5000, exploit = 3000, soul = 200, heroGold = 100;
    Long exp = Long::of(int64_t(150)), silver = Long::of(int64_t(800'000));
    int32_t armyOrder = 20, pvpOrder = 5;
    Long grewAt{};  // when the last order grew back
    int32_t maxMap = mapOf(firstWave), maxWave = firstWave;
    int32_t map = std::min(maxMap, LAST_MAP), wave = std::min(maxWave, LAST_WAVE);
    int32_t guideStep = 31, vipLevel = 0, vipScore = 0;
    int32_t walkGifts = 3, walkDay = 0;  // that his townspeople still carry today

    void goTo(int32_t newWave) {
        wave = newWave;
        map = mapOf(wave);
        maxWave = std::max(maxWave, wave);
        maxMap = std::max(maxMap, map);
    }
    void passMap() {  // its second wave is the one at which features are announced
        constexpr int32_t MAPS = 100;
        maxMap = std::min(maxMap + 1, MAPS);
        maxWave = std::max(maxWave, (maxMap - 1) * WAVES + 2);
    }
    static int32_t mapOf(int32_t wave) { return (wave - 1) / WAVES + 1; }

    static Lord beginner() {  // his first battle begins by itself
        Lord lord;
        lord.level = lord.maxWave = lord.wave = lord.guideStep = 1;
        lord.gold = 70;
        lord.silver = Long::of(int64_t(20'000));
        lord.exp = {};
        return lord;
    }
    static Lord veteran() {  // for whom every feature is open
        Lord lord;
        lord.level = 120;
        lord.vipLevel = 10;
        lord.vipScore = 120'000;
        lord.gold = 500'000;
        lord.silver = Long::of(int64_t(90'000'000));
        lord.maxWave = 1500;
        lord.maxMap = mapOf(lord.maxWave);
        lord.map = LAST_MAP;
        lord.wave = LAST_WAVE;
        return lord;
    }

    void fields(Fields& f) {
        f(level, gold, exploit, soul, heroGold, exp, silver, armyOrder, pvpOrder, grewAt, maxMap, maxWave, map, wave,
          guideStep, vipLevel, vipScore, walkGifts, walkDay);
    }
};

struct Visit;
void tellRole(Visit&);  // all that the client knows of him
