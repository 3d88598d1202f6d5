/*
 * Carries the party's tasks to the panel and claims the award of one of them by its id. The panel
 * answer gives each task's count and claim state; the award answer holds just giftId, not the
 * task's new state.
 */
#pragma once
#include "net/message/claimState.h"

struct FivePartyTask {
    int32_t id = 0, curNum = 0;
    ClaimState state{};
    void fields(Fields& f) { f(id, curNum, state); }
};

using CG_Act_Party_OpenPanelMessage = Empty<7050>;
struct GC_Act_Party_OpenPanelMessage {
    static constexpr int type = 7051;
    std::vector<FivePartyTask> dataList;
    void fields(Fields& f) { f(dataList); }
};

struct CG_Act_Party_AwardMessage {
    static constexpr int type = 7052;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
struct GC_Act_Party_AwardMessage {
    static constexpr int type = 7053;
    int32_t giftId = 0;  // a box drawn on top of the reward; 0: none
    void fields(Fields& f) { f(giftId); }
};
