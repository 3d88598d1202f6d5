#pragma once
#include <cstdint>
#include <limits>

// What the boss and tower modes share; table readers fill the limits.

struct BossDataState {
    static constexpr bool OPEN = true;
    static constexpr int32_t RESET_MAX_NUM = 10;
    int32_t openWave = std::numeric_limits<int32_t>::max();  // closed until its table is read
    int32_t resetNum = 0;
};
inline BossDataState BossData;

struct SuperBossDataState {
    int32_t MAX_RANKING = 0, UNION_MAX_RANK = 0, UNION_MAX_GIFT_GRADE = 0;
};
inline SuperBossDataState SuperBossData;

struct ThousandTowerDataState {
    int32_t battleLevel = 0, currRank = 0;
    int32_t buyVitCount = 4;
};
inline ThousandTowerDataState ThousandTowerData;
