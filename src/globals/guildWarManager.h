#pragma once
#include "net/message/mapWar.h"

// Where the map war stands, as its last map has told.
struct GuildWarManagerState : GC_GET_MAP_INFOMessage {
    static constexpr int SUPPLY_DAY = 3, LEAGUE_DAY = 7;
    bool isFighting() const { return currentStep == MapWarStep::ATTACK || currentStep == MapWarStep::EXPAND; }
    bool isPastPeace() const { return currentStep >= MapWarStep::ATTACK; }
};
inline GuildWarManagerState GuildWarManager;
