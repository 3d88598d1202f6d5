#pragma once
#include "net/wire/message.h"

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

struct CG_DieWarStartMessage {
    static constexpr int type = 4014;
    int32_t mapId = 0, waveId = 0;
    bool isFightSave = false;  // the wave follows on one that was won; else a run begins
    void fields(Fields& f) { f(mapId, waveId, isFightSave); }
};
