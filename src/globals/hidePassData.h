#pragma once

// The hidden pass that the player is in.
struct HidePassDataState {
    int mapId = 0, waveId = 0;
};
inline HidePassDataState HidePassData;
