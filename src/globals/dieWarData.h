#pragma once
#include "base/point.h"

// The run through the waves of a copy area that the player is in.
struct DieWarDataState {
    int curMapId = 0, curWaveId = 0;
    int curSaveWaveId = 0, curTotalWave = 0;
    int curHp = 15;    // carried from wave to wave
    int bossCode = 0;  // joins the current wave; 0: none
    int bossNum = 0;   // monsters with boxes
    int orderNum = 0;  // runs that may still be started
    Point diePoint;    // where the boss fell
    bool warStartSign = false;
};
inline DieWarDataState DieWarData;
