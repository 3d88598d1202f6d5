#pragma once
#include <map>
#include <optional>
#include <vector>

#include "data/dungeon.h"

// The special copy of a stage that is being played.
struct DuplicateDataState {
    static constexpr int32_t HP_LIMIT = 50;
    int32_t mapId = 0;  // also of its row; kept when the copy is over
    int32_t warRan = 0, warResult = 0;
    bool isDupFight = false;  // its map is on the battlefield
    int32_t curHp = HP_LIMIT;
    int32_t orderNum = 3;  // copies that may still be played
    int32_t warTime = 0;   // seconds that the battle may take
    int32_t towerNum = 0, curType = 1;
    std::map<int32_t, int32_t> killedMonster;  // how many, by their code
    struct Tool {
        int32_t itemId = 0, itemNum = 0;
    };
    std::vector<Tool> toolsNumInfo;

    const DuplicateTemplateData* row() const;
    bool shieldGodImg() const { return row() && row()->shieldGodImg; }
    std::optional<int> getRange(int towerType) const;  // the attack range that the copy sets for all such towers
};
inline DuplicateDataState DuplicateData;
