/*
 * Gives the layouts for finding the activities that run, viewing the tasks of one and claiming a
 * task's gift. The types from the first answer are what the second request takes, and the task ids
 * from its answer are what a claim takes.
 */
#pragma once
#include "net/message/claimState.h"

// Activities that consist of tasks, each with a gift box.

using CG_Get_TaskAct_TypesMessage = Empty<11301>;
struct GC_Get_TaskAct_TypesMessage {
    static constexpr int type = 11302;
    std::vector<int32_t> types{};  // of those that run
    void fields(Fields& f) { f(types); }
};

struct CG_Get_TaskAct_InfoMessage {
    static constexpr int type = 11303;
    int32_t activityType = 0;
    void fields(Fields& f) { f(activityType); }
};
struct GC_Get_TaskAct_InfoMessage {
    static constexpr int type = 11304;
    struct Task {
        int32_t id = 0;
        // The state is a `ClaimState` and not a bare number, so its own layout decides what is
        // handed over here.
        ClaimState status{};
        void fields(Fields& f) { f(id, status); }
    };
    Long millisecondsLeft{};
    std::vector<Task> states{};
    // Repeats the type that was asked for, so an answer can be matched to its activity; it comes
    // after the list in the layout.
    int32_t activityType = 0;
    void fields(Fields& f) { f(millisecondsLeft, states, activityType); }
};

template <int Type>
struct TaskActClaim {
    static constexpr int type = Type;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
using CG_Get_TaskAct_RewardMessage = TaskActClaim<11305>;
using GC_Get_TaskAct_RewardMessage = TaskActClaim<11306>;
