#pragma once
#include "net/wire/message.h"

struct CG_WarStarInfoMessage {
    static constexpr int type = 10331;
    int32_t mapId = 0;
    void fields(Fields& f) { f(mapId); }
};
struct GC_WarStarInfoMessage {
    static constexpr int type = 10332;
    int32_t mapId = 0;
    std::vector<int32_t> stars{};  // 0 to 3 for each wave of the map, in their order
    void fields(Fields& f) { f(mapId, stars); }
};

// Famous heroes who visit the player for a while.
struct CG_VisitHero_ListMessage {
    static constexpr int type = 5710;
    int32_t mode = 0;  // 1: others, for gold
    void fields(Fields& f) { f(mode); }
};
struct GC_VisitHero_ListMessage {
    static constexpr int type = 5711;
    struct Visitor {
        int32_t heroCode = 0, leftSeconds = 0;
        void fields(Fields& f) { f(heroCode, leftSeconds); }
    };
    std::vector<Visitor> visitors{};
    void fields(Fields& f) { f(visitors); }
};
