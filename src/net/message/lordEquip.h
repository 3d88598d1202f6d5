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

// Peerless pieces, and the strategies that they carry.
struct PeerlessLevel {
    int32_t code = 0;   // of the piece
    int32_t skill = 0;  // 0: the piece itself
    int32_t level = 0;  // 0: not activated
    void fields(Fields& f) { f(code, skill, level); }
};
struct PeerlessStock {
    std::vector<Prize> materials{};
    std::vector<PeerlessLevel> levels{};
    void fields(Fields& f) { f(materials, levels); }
};
template <int Type>
struct FeedPeerless {
    static constexpr int type = Type;
    int32_t code = 0;  // of a piece, or of a strategy
    std::vector<LordMaterialUse> materials{};
    void fields(Fields& f) { f(code, materials); }
};

using CG_MainRole_Equip_Consecrate_OpenPanelMessage = Empty<19051>;
struct GC_MainRole_Equip_Consecrate_OpenPanelMessage : PeerlessStock {
    static constexpr int type = 19052;
};
using CG_MainRole_Equip_ConsecrateMessage = FeedPeerless<19053>;
using GC_MainRole_Equip_ConsecrateMessage = AboutNumber<19054>;  // 1: it has risen

using CG_MainRole_Equip_Strategy_OpenPanelMessage = Empty<19055>;
struct GC_MainRole_Equip_Strategy_OpenPanelMessage : PeerlessStock {
    static constexpr int type = 19056;
};
using CG_MainRole_Equip_StrategyMessage = FeedPeerless<19057>;
using GC_MainRole_Equip_StrategyMessage = AboutNumber<19058>;  // 1: it has risen

using GC_MainRole_Equip_OpenPanelMessage = Empty<19060>;
using GC_MainRole_Equip_OptMessage = Empty<19062>;
