#pragma once
#include "net/message/warEnd.h"

// The copy areas, each a long run of waves.
using CG_DieWarListMessage = Empty<4000>;
struct GC_DieWarListMessage {
    static constexpr int type = 4001;
    struct Area {
        int32_t mapId = 0, waveId = 0;  // the farthest wave that the player has reached; 0: none
        void fields(Fields& f) { f(mapId, waveId); }
    };
    std::vector<Area> areas{};
    int32_t orderNum = 0;  // runs that may still be started
    void fields(Fields& f) { f(areas, orderNum); }
};

struct CG_InDieWarMapMessage {
    static constexpr int type = 4002;
    int32_t mapId = 0;
    void fields(Fields& f) { f(mapId); }
};

struct GC_InDieWarMapMessage : MapBean {  // with the farthest wave that he has reached; 0: none
    static constexpr int type = 4003;
    int32_t bossNum = 0;  // monsters with boxes that wait in it
    int32_t orderNum = 0;
    void fields(Fields& f) {
        MapBean::fields(f);
        f(bossNum, orderNum);
    }
};

struct CG_DieWarStartMessage {
    static constexpr int type = 4014;
    int32_t mapId = 0, waveId = 0;
    bool isFightSave = false;  // the wave follows on one that was won; else a run begins
    void fields(Fields& f) { f(mapId, waveId, isFightSave); }
};
struct GC_DieWarStartMessage {
    static constexpr int type = 4015;
    int32_t waveId = 0;
    int32_t hp = 0;        // of the base
    int32_t bossCode = 0;  // joins the wave; 0: none
    int32_t orderNum = 0;
    void fields(Fields& f) { f(waveId, hp, bossCode, orderNum); }
};

struct CG_DieWarEndMessage {
    static constexpr int type = 4016;
    int32_t result = 0;  // winNum or loseNum of GlobalVarData
    std::vector<FightingHero> heroes;
    int32_t monsterNum = 0;  // killed
    int32_t blood = 0;       // that the base has left
    void fields(Fields& f) { f(result, heroes, monsterNum, blood); }
};
struct GC_DieWarEndMessage {
    static constexpr int type = 4017;
    int32_t mapId = 0, waveId = 0;  // that was fought
    int32_t saveWaveId = 0, bossNum = 0;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(mapId, waveId, saveWaveId, bossNum, items); }
};

struct CG_DieWarKbossMessage {  // the boss of a wave has fallen
    static constexpr int type = 4018;
    int32_t bossCode = 0, waveId = 0;
    void fields(Fields& f) { f(bossCode, waveId); }
};
struct GC_DieWarKbossMessage {
    static constexpr int type = 4019;
    int32_t hp = 0;  // that the base gets back
    std::vector<Prize> items{};
    void fields(Fields& f) { f(hp, items); }
};
