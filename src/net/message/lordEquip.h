#pragma once
#include "net/message/workShapes.h"

// The lord's own equipment: strengthened, given stars, and recast.
struct LordForge {
    int32_t rate = 0;      // percent
    int32_t barState = 0;  // 1: the rate is at its best
    int32_t cooldown = 0;  // seconds
    void fields(Fields& f) { f(rate, barState, cooldown); }
};
using CG_GET_QH_INFOMessage = Empty<19810>;
struct GC_GET_QH_INFOMessage : LordForge {
    static constexpr int type = 19811;
};

struct CG_ZG_EQUIP_ENHANCEMessage {
    static constexpr int type = 19801;
    Long id{};
    bool protect = false;
    void fields(Fields& f) { f(id, protect); }
};
struct GC_ZG_EQUIP_ENHANCEMessage {
    static constexpr int type = 19802;
    Long id{};
    bool success = false;
    int32_t stopCode = 0;  // why no attempt was made; 0: one was
    int32_t level = 0;
    LordForge forge{};
    void fields(Fields& f) { f(id, success, stopCode, level, forge); }
};

struct LordMaterialUse {
    int32_t code = 0, count = 0;
    void fields(Fields& f) { f(code, count); }
};
template <int Type>
struct FeedLordEquip {
    static constexpr int type = Type;
    Long id{};
    std::vector<LordMaterialUse> materials{};
    void fields(Fields& f) { f(id, materials); }
};

using CG_ZG_GET_ITEMMessage = Empty<19807>;
using GC_ZG_GET_ITEMMessage = AboutThings<19808>;
using CG_ZG_EQUIP_SXMessage = FeedLordEquip<19803>;
using GC_ZG_EQUIP_SXMessage = AboutNumber<19804>;  // 1: it has risen

using CG_MainRole_Equip_Recast_OpenPanelMessage = Empty<19047>;
using GC_MainRole_Equip_Recast_OpenPanelMessage = AboutThings<19048>;
using CG_MainRole_Equip_RecastMessage = FeedLordEquip<19049>;
using GC_MainRole_Equip_RecastMessage = AboutNumber<19050>;  // 1: it has risen
