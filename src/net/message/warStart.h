#pragma once
#include "net/wire/message.h"

struct CGWarStartMessage {
    static constexpr int type = 10315;
    int32_t mapId = 0, waveId = 0;
    void fields(Fields& f) { f(mapId, waveId); }
};
