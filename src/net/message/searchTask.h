#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The search: the player goes to points that the map offers, to visit the five of his line in their order.
struct SearchRouteStep {
    int32_t pointIndex = 0;
    int32_t pointId = 0;  // the first of a route is the id of its line
    void fields(Fields& f) { f(pointIndex, pointId); }
};

struct CG_Get_DiscoverInfoMessage {
    static constexpr int type = 14001;
    enum Op : int32_t { STATE, GO, REFRESH };
    int32_t op = STATE;
    std::vector<int32_t> points{}, locked{};
    void fields(Fields& f) { f(op, points, locked); }
};
struct GC_Get_DiscoverInfoMessage {
    static constexpr int type = 14002;
    std::vector<int32_t> offered;  // 0: that place of the map is empty
    std::vector<SearchRouteStep> route;
    int32_t freeRefreshes = 0, searchItems = 0, goldPrice = 0;
    std::vector<Prize> prizes1{}, prizes2{};
    void fields(Fields& f) { f(offered, route, freeRefreshes, searchItems, goldPrice, prizes1, prizes2); }
};

struct CG_Get_Visit_RewardMessage {
    static constexpr int type = 14003;
    enum Kind : int32_t { FINDS = 1, LINES };
    int32_t kind = FINDS;
    void fields(Fields& f) { f(kind); }
};
struct GC_Get_Visit_RewardMessage {
    static constexpr int type = 14004;
    int32_t kind = 0;
    int32_t box = 0;                   // of the wheel, from 1; 0: it does not turn
    int32_t itemType = 0, itemId = 0;  // an extra prize
    void fields(Fields& f) { f(kind, box, itemType, itemId); }
};
