#pragma once
#include "net/message/claimState.h"
#include "net/message/legend.h"

// The event around legend equipment: making one from a single material, a tower's rewards, and quests.
using CG_LegendEquip_MadeOpenMessage = Empty<4380>;
struct GC_LegendEquip_MadeOpenMessage {
    static constexpr int type = 4381;
    std::vector<Prize> materials;
    void fields(Fields& f) { f(materials); }
};
struct CG_LegendEquip_MadeMessage {
    static constexpr int type = 4382;
    int32_t itemType = 0, itemId = 0;
    void fields(Fields& f) { f(itemType, itemId); }
};
using GC_LegendEquip_MadeMessage = LegendCreated<4383>;

// The state of a reward is 0 while it is not reached, 1 while it waits and 2 once it is taken. They count from 1.
template <int Type>
struct LegendRewardIndex {
    static constexpr int type = Type;
    int32_t index = 0;
    void fields(Fields& f) { f(index); }
};
template <int Type>
struct LegendQuestOp {
    static constexpr int type = Type;
    int32_t op = LegendOp::ACT, index = 0;
    void fields(Fields& f) { f(op, index); }
};

using CG_LegendEquip_TowerOpenMessage = Empty<4560>;
struct GC_LegendEquip_TowerOpenMessage {
    static constexpr int type = 4561;
    struct Floor {
        Prize reward;
        ClaimState state{};
        void fields(Fields& f) { f(reward, state); }
    };
    int32_t floor = 0;
    std::vector<Floor> floors;
    void fields(Fields& f) { f(floor, floors); }
};
using CG_LegendEquip_TowerRewardMessage = LegendRewardIndex<4562>;
using GC_LegendEquip_TowerRewardMessage = LegendRewardIndex<4563>;

using CG_LegendEquip_ActMainMessage = Empty<4564>;
struct GC_LegendEquip_ActMainMessage {
    static constexpr int type = 4565;
    struct Goal {
        int32_t need = 0;
        ClaimState state{};
        Prize reward;
        void fields(Fields& f) { f(need, state, reward); }
    };
    int32_t canNum = 0, useNum = 0;  // stones held, and used
    std::vector<Goal> goals;
    void fields(Fields& f) { f(canNum, useNum, goals); }
};
using CG_LegendEquip_ActOneOptMessage = LegendQuestOp<4566>;  // uses a stone
struct GC_LegendEquip_ActOneOptMessage {
    static constexpr int type = 4567;
    int32_t canNum = 0, value = 0;
    void fields(Fields& f) { f(canNum, value); }
};
using CG_LegendEquip_ActTwoOptMessage = LegendQuestOp<4568>;  // takes a goal's reward
using GC_LegendEquip_ActTwoOptMessage = LegendRewardIndex<4569>;
