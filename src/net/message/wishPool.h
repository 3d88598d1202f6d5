/*
 * Describes the wish pool's panel and the two claims made from it, for tasks and for boxes. The
 * opening reply carries the state of both lists, whereas the claim replies are empty and bring no
 * new state themselves.
 */
#pragma once
#include "net/message/claimState.h"

struct WishPoolTask {
    int32_t id = 0, curNum = 0;
    ClaimState taskState{};
    void fields(Fields& f) { f(id, curNum, taskState); }
};
struct WishPoolBox {
    int32_t boxId = 0;
    ClaimState boxState{};
    void fields(Fields& f) { f(boxId, boxState); }
};

using CG_WishPool_OpenPanelMessage = Empty<6620>;
struct GC_WishPool_OpenPanelMessage {
    static constexpr int type = 6621;
    Long start, end;
    ClaimState rewardState{};
    int32_t blessings = 0;
    std::vector<WishPoolTask> tasks{};
    std::vector<WishPoolBox> boxes{};
    void fields(Fields& f) { f(start, end, rewardState, blessings, tasks, boxes); }
};

struct CG_WishPool_Task_RewardMessage {
    static constexpr int type = 6622;
    /* Takes the place of a task id. As it is also the default, a request whose id was never set
       names all tasks. */
    static constexpr int32_t ALL_TASKS = 9999;
    int32_t id = ALL_TASKS;
    void fields(Fields& f) { f(id); }
};
using GC_WishPool_Task_RewardMessage = Empty<6623>;

struct CG_WishPool_Bless_RewardMessage {
    static constexpr int type = 6624;
    int32_t boxId = 0;
    void fields(Fields& f) { f(boxId); }
};
using GC_WishPool_Bless_RewardMessage = Empty<6625>;
