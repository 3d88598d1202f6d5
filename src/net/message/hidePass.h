#pragma once
#include "net/message/warEnd.h"

// The hidden pass: an island with towers of its own, and one wave that is fought there against a fee.
struct HidePassWave {
    int32_t mapId = 0, waveId = 0;  // as the server named them last; 0 before
    void fields(Fields& f) { f(mapId, waveId); }
};

struct CG_HiddenMap_InItMessage : HidePassWave {
    static constexpr int type = 4101;
};
struct GC_HiddenMap_InItMessage : MapBean {
    static constexpr int type = 4102;
    int32_t starLv = 0;  // of the best fight for this wave
    void fields(Fields& f) {
        MapBean::fields(f);
        f(starLv);
    }
};

struct CG_HiddenMap_WarStartMessage : HidePassWave {
    static constexpr int type = 4113;
};
struct GC_HiddenMap_WarStartMessage {
    static constexpr int type = 4114;
    int32_t warRan = 0;  // the battle's number
    void fields(Fields& f) { f(warRan); }
};

struct CG_HidHiddenMap_WarEndMessage {
    static constexpr int type = 4115;
    int32_t result = 0;  // winNum or loseNum of GlobalVarData
    int32_t warRan = 0, waveId = 0, stars = 0;
    std::vector<FightingHero> heroes;
    std::vector<FightingTower> towers;
    void fields(Fields& f) { f(result, warRan, waveId, stars, heroes, towers); }
};
struct GC_HidHiddenMap_WarEndMessage : BattlePrizes {
    static constexpr int type = 4116;
};

struct CG_HiddenMap_FastWarMessage : HidePassWave {
    static constexpr int type = 4117;
    int32_t num = 0;
    void fields(Fields& f) {
        HidePassWave::fields(f);
        f(num);
    }
};
struct GC_HiddenMap_FastWarMessage {
    static constexpr int type = 4118;
    std::vector<Prize> items{};  // of all fights together
    void fields(Fields& f) { f(items); }
};

using CG_HIDMAP_INFOMessage = Empty<32524>;
struct GC_HIDMAP_INFOMessage {
    static constexpr int type = 32525;
    int32_t tickets = 0;
    void fields(Fields& f) { f(tickets); }
};
