#pragma once
#include "base/long.h"

// What the screens of the fight of three against three share.
struct TeamFightDataState {
    bool hasInTeam = true;  // until the server says otherwise
    bool hasOver = false;   // the activity's time has run out
    Long teamId;            // that the player is about to join
};
inline TeamFightDataState TeamFightData;
