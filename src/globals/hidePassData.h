#pragma once

// The hidden pass that the player is in.
struct HidePassDataState {
    static constexpr int HP_LIMIT = 10;
    int mapId = 0, waveId = 0;
    int curHp = HP_LIMIT;
    int warRan = 0, warResult = 0;  // the battle's number, given by the server; how it ended
};
inline HidePassDataState HidePassData;
