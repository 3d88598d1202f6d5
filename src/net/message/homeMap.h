#pragma once
#include "net/wire/message.h"

// What stands on a battlefield, by column and row of its build cells. Every reply that fills a map says it this way.
struct HeroPlace {
    Long heroId;
    int32_t xIndex = 0, yIndex = 0;
    void fields(Fields& f) { f(heroId, xIndex, yIndex); }
};
struct TowerPlace {
    int32_t towerId = 0;  // of the building
    int32_t xIndex = 0, yIndex = 0;
    void fields(Fields& f) { f(towerId, xIndex, yIndex); }
};

struct CGInitMapMessage {
    static constexpr int type = 10301;
    int32_t mapId = 0, waveId = 0;
    void fields(Fields& f) { f(mapId, waveId); }
};
struct MapBean {
    int32_t mapId = 0, waveId = 0;
    std::vector<HeroPlace> heroInUse{};
    std::vector<TowerPlace> towersHadBuild{};
    void fields(Fields& f) { f(mapId, waveId, heroInUse, towersHadBuild); }
};
struct GCInitMapMessage : MapBean {
    static constexpr int type = 10302;
};
