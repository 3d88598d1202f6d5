#pragma once
#include <vector>

#include "vo/bagItemVo.h"

struct TaskBean;

// A main task of the player, with what its table says. One that the table lacks has only the server's part.
struct TaskVo {
    enum CompleteType { reachWave = 2, onStage = 34 };
    explicit TaskVo(const TaskBean&);
    bool canClaim() const { return isReward == 1; }

    Long id;
    int taskId = 0, isReward = 0;
    std::string comInfo;  // of a task on a stage: "map,wave"
    std::string name, des, completeDes;
    int type = 0, completeType = 0, completeValue = 0;
    int isGotoFinish = 0, finishId = 0;  // 1: a button leads to it, and where
    std::vector<BagItemVo> prizeItems;
};
