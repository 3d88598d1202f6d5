#pragma once
#include "base/prize.h"
#include "net/message/warStart.h"

// What every wave battle reports of those who fought it.
struct FightingHero {
    Long heroId, attack;
    int32_t speed = 0, range = 0, superSkill = 0, heroCode = 0, skillId = 0;
    void fields(Fields& f) { f(heroId, attack, speed, range, superSkill, heroCode, skillId); }
};
struct FightingTower {
    int32_t codeId = 0;
    Long attack;
    int32_t range = 0, speed = 0, xIndex = 0, yIndex = 0;
    void fields(Fields& f) { f(codeId, attack, range, speed, xIndex, yIndex); }
};
struct KilledMonster {
    int32_t monsterCode = 0, num = 0;
    void fields(Fields& f) { f(monsterCode, num); }
};

struct BattlePrizes {                          // the server has booked the amounts; the items are still to be booked
    int32_t silver = 0, exploit = 0, exp = 0;  // exp -1: no more until the player may rise
    std::vector<Prize> items{};
    void fields(Fields& f) { f(silver, exploit, exp, items); }
};

struct CGWarEndMessage {
    static constexpr int type = 10317;
    int32_t result = 0;  // winNum or loseNum of GlobalVarData
    std::vector<FightingHero> heroes;
    int32_t monsterNum = 0;  // killed
    void fields(Fields& f) { f(result, heroes, monsterNum); }
};
struct GCWarEndMessage : BattlePrizes {
    static constexpr int type = 10318;
    int32_t mapCode = 0, waveCode = 0;  // what is to be fought next
    void fields(Fields& f) {
        BattlePrizes::fields(f);
        f(mapCode, waveCode);
    }
};

struct CGDungeonEndMessage {
    static constexpr int type = 10325;
    int32_t result = 0, dungeonId = 0;
    std::vector<FightingHero> heroes;
    std::vector<KilledMonster> monsters;
    void fields(Fields& f) { f(result, dungeonId, heroes, monsters); }
};
struct GCDungeonEndMessage : BattlePrizes {
    static constexpr int type = 10326;
    int32_t dungeonId = 0;
    void fields(Fields& f) {
        BattlePrizes::fields(f);
        f(dungeonId);
    }
};
