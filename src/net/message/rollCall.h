#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The roll call: each claim takes the current reward, and the drum calls the next.

struct RollCallEntry {
    int32_t rewardId = 0, status = 0;  // 1: it has answered the call
    void fields(Fields& f) { f(rewardId, status); }
};
struct RollCallGift {
    int32_t giftId = 0, points = 0, state = 0;  // 2: he has it
    void fields(Fields& f) { f(giftId, points, state); }
};

using CG_RollCallAct_Panel_InfoMessage = Empty<20301>;
struct GC_RollCallAct_Panel_InfoMessage {
    static constexpr int type = 20302;
    std::vector<RollCallEntry> drum{};
    int32_t rewardId = 0, canAwardNum = 0, btnState = 0, curPoints = 0;  // btnState 1 allows a claim
    std::vector<RollCallGift> gifts{};
    std::vector<Prize> props{};  // what he holds of each; one of every kind buys a claim
    void fields(Fields& f) { f(drum, rewardId, canAwardNum, btnState, curPoints, gifts, props); }
};

struct GC_RollCallAct_CallRoleMessage {
    static constexpr int type = 20304;
    std::vector<RollCallEntry> drum{};
    void fields(Fields& f) { f(drum); }
};

struct CG_RollCallAct_AwardMessage {
    static constexpr int type = 20305;
    int32_t kind = 1, id = 0;
    void fields(Fields& f) { f(kind, id); }
};
struct GC_RollCallAct_AwardMessage {
    static constexpr int type = 20306;
    int32_t canAwardNum = 0, curPoints = 0, btnState = 0, rewardId = 0;
    std::vector<RollCallEntry> drum{};
    void fields(Fields& f) { f(canAwardNum, curPoints, btnState, rewardId, drum); }
};

using CG_RollCallAct_AddAwardNumMessage = Empty<20307>;
struct GC_RollCallAct_AddAwardNumMessage {
    static constexpr int type = 20308;
    int32_t canAwardNum = 0;
    std::vector<Prize> props{};
    void fields(Fields& f) { f(canAwardNum, props); }
};
