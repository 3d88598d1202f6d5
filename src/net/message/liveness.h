/*
 * Carries the day's tasks and the boxes that their points open. The panel's reply brings both
 * point totals, the boxes and the tasks; a claim then names a kind and an id, and its reply has
 * the same layout.
 */
#pragma once
#include "net/message/claimState.h"

// Liveness: tasks of the day bring points, and the points of a day and of a week open boxes.

struct LivenessBoxBean {
    int32_t rewardId = 0;
    ClaimState rewardState{};
    void fields(Fields& f) { f(rewardId, rewardState); }
};
struct LivenessTaskBean {
    // TAKEN is 0, so a zero means finished with, not untouched; hence the default of RUNNING.
    enum State : int32_t { TAKEN, RUNNING, READY };
    int32_t taskId = 0, taskNum = 0, taskState = RUNNING;
    void fields(Fields& f) { f(taskId, taskNum, taskState); }
};
using CG_Act_Zh_OpenPanelMessage = Empty<7226>;
struct GC_Act_Zh_OpenPanelMessage {
    static constexpr int type = 7227;
    int32_t dayPoints = 0, weekPoints = 0;
    std::vector<LivenessBoxBean> boxes{};
    std::vector<LivenessTaskBean> tasks{};
    void fields(Fields& f) { f(dayPoints, weekPoints, boxes, tasks); }
};

template <int Type>
struct LivenessClaim {
    static constexpr int type = Type;
    // Starts at 1, so the default kind of 0 names nothing and has to be set. Box 3 of the week is
    // kind 2, id 3.
    enum Kind : int32_t { DAY_BOX = 1, WEEK_BOX, TASK };
    int32_t kind = 0, id = 0;
    void fields(Fields& f) { f(kind, id); }
};
using CG_Act_Zh_GetRewardMessage = LivenessClaim<7228>;
using GC_Act_Zh_GetRewardMessage = LivenessClaim<7229>;
