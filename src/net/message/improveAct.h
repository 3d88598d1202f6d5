/*
 * Defines the reward list for an improved lord and the claiming of one reward. The info reply
 * brings rows of one kind; a claim then names that kind and a row's aid, and its reply has the
 * same form.
 */
#pragma once
#include "net/message/claimState.h"

// A target of an activity, with the gift that it brings.
struct ReachRow {
    enum State : int32_t { NOT_YET = 1, READY, TAKEN };
    int32_t aid = 0, gid = 0, needNum = 0, state = NOT_YET;
    // Translates the wire's numbers 1 to 3 into ClaimState; anything else, such as 0 or 7, becomes
    // NOT_YET, so an unknown state never looks claimable.
    ClaimState claim() const {
        return state == READY ? ClaimState::READY : state == TAKEN ? ClaimState::TAKEN : ClaimState::NOT_YET;
    }
    void fields(Fields& f) { f(aid, gid, needNum, state); }
};

// Rewards for a lord who has improved.
struct CG_ImproveAct_InfoMessage {
    static constexpr int type = 5211;
    int32_t kind = 1;
    void fields(Fields& f) { f(kind); }
};
struct GC_ImproveAct_InfoMessage {
    static constexpr int type = 5212;
    int32_t kind = 1;
    std::vector<ReachRow> dataProvider{};
    void fields(Fields& f) { f(kind, dataProvider); }
};

template <int Type>
struct ImproveAward {
    static constexpr int type = Type;
    int32_t kind = 1, aid = 0;
    void fields(Fields& f) { f(kind, aid); }
};
using CG_ImproveAct_AwardMessage = ImproveAward<5213>;
using GC_ImproveAct_AwardMessage = ImproveAward<5214>;
