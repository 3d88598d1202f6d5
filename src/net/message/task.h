/*
 * Gives the layouts for listing the main tasks and for taking the reward of one.
 */
#pragma once
#include "net/wire/message.h"

struct TaskBean {  // a task as the server lists it
    // The reward messages carry a `Long` like this one, not the 32-bit `taskId`; the two must not
    // be exchanged.
    Long id;
    int32_t taskId = 0, isReward = 0;
    std::string taskInfo;
    void fields(Fields& f) { f(id, taskId, isReward, taskInfo); }
};

using CG_Get_Task_Main_ListMessage = Empty<11100>;
struct GC_Get_Task_Main_ListMessage {
    static constexpr int type = 11101;
    static constexpr bool hasResult = false;
    std::vector<TaskBean> dataProvider{};
    void fields(Fields& f) { f(dataProvider); }
};

// Request and answer have the same content, so the answer itself tells which task was rewarded.
template <int Type>
struct TaskReward {
    static constexpr int type = Type;
    Long id{};
    void fields(Fields& f) { f(id); }
};
using CG_Task_Main_RewardMessage = TaskReward<11102>;
using GC_Task_Main_RewardMessage = TaskReward<11103>;

// The daily tasks have no window.
using GC_Get_Task_Day_ListMessage = Empty<11105>;
using GC_Task_Day_RewardMessage = Empty<11107>;
