#pragma once
#include "net/message/warEnd.h"

// The anniversary's war, in which the player leads the monsters.

struct GC_RobWar_StartMessage {
    static constexpr int type = 5533;
    int32_t curLimit = 0, magicLimit = 0, ran = 0;
    void fields(Fields& f) { f(curLimit, magicLimit, ran); }
};

struct CG_RobWar_EndMessage {
    static constexpr int type = 5534;
    int32_t stage = 0, ran = 0, stars = 0;
    std::vector<int32_t> monsters{};
    void fields(Fields& f) { f(stage, ran, stars, monsters); }
};
struct GC_RobWar_EndMessage : BattlePrizes {
    static constexpr int type = 5535;
};
