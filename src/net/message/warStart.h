#pragma once
#include "net/message/homeMap.h"

// How the battles of the campaign begin. The server agrees, and the client fights them out.
struct CGWarStartMessage {
    static constexpr int type = 10315;
    int32_t mapId = 0, waveId = 0;
    void fields(Fields& f) { f(mapId, waveId); }
};
using GCWarStartMessage = Empty<10316>;

struct GCDungeonStartMessage : MapBean {  // where it is fought, with the player's towers there
    static constexpr int type = 10324;
    int32_t dungeonId = 0;
    void fields(Fields& f) {
        MapBean::fields(f);
        f(dungeonId);
    }
};
