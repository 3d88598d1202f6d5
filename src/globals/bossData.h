#pragma once
#include <array>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>

#include "net/data/superBossMyData.h"

struct BossTemplateData;

// What the boss and tower modes share; table readers fill the limits.

struct BossDataState {
    static constexpr bool OPEN = true;
    static constexpr int32_t RESET_MAX_NUM = 10;
    int32_t openWave = std::numeric_limits<int32_t>::max();  // closed until its table is read
    int32_t resetNum = 0;
};
inline BossDataState BossData;

struct AutoFightData {
    int32_t vexMouldId = 0, heroMouldId = 0, bossHpParam = 0, rankParam = 0, attackParam = 0;
};

// One scene for the world boss, the new-year monster and the bosses of a guild.
class SuperBossDataState {
public:
    enum Type { TYPE_SUPER_BOSS = 1, TYPE_NIAN_SHOU, TYPE_UNION_BOSS };
    static constexpr int32_t LEVEL_MIDDLE = 90, LEVEL_HIGH = 130;
    static constexpr bool OPEN_UNION_BOSS = true;

    bool isActive = false;  // the activity of the world boss is on
    int32_t MAX_RANKING = 0, UNION_MAX_RANK = 0, UNION_MAX_GIFT_GRADE = 0;
    int32_t curSceneType = 0;    // the kind whose scene the player is in
    int32_t selectBossType = 0;  // 1: the guild's main boss, else the second
    Long totalAtt;               // what the server has counted for the last fight against a guild's boss
    std::optional<SuperBossMyData> myData;
    double readyAt = 0;  // on the world's clock: when his wait after a fight is over
    AutoFightData autoFightData;

    bool canSend() const;  // whether the state may be asked for again
    void addTimeSign();    // it has just come

    bool inGuild() const { return curSceneType == TYPE_UNION_BOSS; }
    int32_t bossType() const;
    const BossTemplateData* curBossTempData() const;  // null: no fight, or an unknown boss
    struct Blood {
        double total = 0, current = 0;
    };
    Blood curBoss() const;
    Blood curBossRelate() const;         // the second boss of a guild
    std::string monsterTalkStr() const;  // one of the boss's taunts; "" without any
    void enter(int32_t sceneType);       // with what it last held of a boss of this kind
    void take(bool isOfGuild, const SuperBossMyData&, double readyAtThen);  // it may come while the other is shown

private:
    std::optional<SuperBossMyData>
        _otherData;  // of the guild's boss while the world's is shown, and the other way round
    double _otherReadyAt = 0;
    std::array<double, 2> _asked{-1e9, -1e9};  // milliseconds; the guild's boss by itself
};
inline SuperBossDataState SuperBossData;

struct ThousandTowerDataState {
    int32_t battleLevel = 0, currRank = 0;
    int32_t buyVitCount = 4;
};
inline ThousandTowerDataState ThousandTowerData;
