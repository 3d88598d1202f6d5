#pragma once
#include "net/message/workShapes.h"

// The kinds of soldiers that the player raises.
struct SoldierKindBean {
    int32_t code = 0, num = 0, max = 0;
    int32_t hasSoldier = 0;  // those that heroes lead
    int32_t expandLevel = 0, point = 0, soul = 0, growthLv = 0, growthPoint = 0;
    Long soldierID{};
    void fields(Fields& f) {
        f(code, num, max, hasSoldier, expandLevel, point, soul, growthLv, growthPoint, soldierID);
    }
};
using CG_Soldier_InfosMessage = AboutNumber<5492>;  // the category, 1 to 5
struct GC_Soldier_InfosMessage {
    static constexpr int type = 5493;
    std::vector<SoldierKindBean> soldiers{};
    int32_t chest = 0;  // 1: today's is still to be taken
    void fields(Fields& f) { f(soldiers, chest); }
};

using CG_Soldier_ExpandMessage = AboutNumber<5494>;  // the code
struct GC_Soldier_ExpandMessage {
    static constexpr int type = 5495;
    int32_t code = 0, max = 0, expandLevel = 0;
    void fields(Fields& f) { f(code, max, expandLevel); }
};

template <int Type>
struct SoldierAmount {
    static constexpr int type = Type;
    int32_t code = 0, num = 0;
    void fields(Fields& f) { f(code, num); }
};
using CG_Soldier_ProduceMessage = AboutNumber<5496>;  // the code
using GC_Soldier_ProduceMessage = SoldierAmount<5497>;
using CG_Soldier_StrengthenMessage = SoldierAmount<5498>;  // souls to spend
using GC_Soldier_StrengthenMessage = Empty<5499>;

using CG_Soldier_DayAwardMessage = Empty<5512>;
using GC_Soldier_DayAwardMessage = Empty<5513>;

struct CG_SOLDIER_EXCHANGEMessage {
    static constexpr int type = 19966;
    int32_t target = 0, offered = 0;
    void fields(Fields& f) { f(target, offered); }
};
using GC_SOLDIER_EXCHANGEMessage = Empty<19967>;
using CG_SOLDIER_ITEM_NUMMessage = AboutNumber<19968>;  // an item
using GC_SOLDIER_ITEM_NUMMessage = AboutNumber<19969>;  // how many of it
