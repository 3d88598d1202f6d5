#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The event in which the lord alone fights ten standing monsters.

using CG_CHRIST_INIT_INFOMessage = Empty<16701>;
struct GC_CHRIST_INIT_INFOMessage {
    static constexpr int type = 16702;
    int32_t attack = 0, score = 0;
    int32_t lastLevel = 0;  // 0: he has not fought yet
    int32_t freeNum = 0;    // battles that cost no gold today
    void fields(Fields& f) { f(attack, score, lastLevel, freeNum); }
};

struct CG_CHRIST_WARMessage {
    static constexpr int type = 16703;
    enum Kind : int32_t { BATTLE = 1, FAST };
    int32_t kind = BATTLE, count = 1, level = 0;
    void fields(Fields& f) { f(kind, count, level); }
};
struct LordBattleMonster {
    int32_t monsterCode = 0;
    Prize prize{};  // its id 0: none
    void fields(Fields& f) { f(monsterCode, prize); }
};
struct GC_CHRIST_WARMessage {
    static constexpr int type = 16704;
    int32_t mapCode = 0, attNum = 0, levelScore = 0, equipScore = 0;
    std::vector<LordBattleMonster> monsterArr{};
    void fields(Fields& f) { f(mapCode, attNum, levelScore, equipScore, monsterArr); }
};

using CG_CHRIST_RANKMessage = Empty<16707>;
struct GC_CHRIST_RANKMessage {
    static constexpr int type = 16708;
    struct Place {
        Long uid{};
        std::string name{};
        int32_t score = 0;
        void fields(Fields& f) { f(uid, name, score); }
    };
    std::vector<Place> places{};  // the best first
    void fields(Fields& f) { f(places); }
};
