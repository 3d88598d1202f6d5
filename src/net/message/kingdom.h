#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

struct KingdomTask {
    enum Status : int32_t { OPEN, DONE, RESTING };
    int32_t status = OPEN, groupID = 0, taskID = 0;
    void fields(Fields& f) { f(status, groupID, taskID); }
};
using CG_Act_Internal_OpenPanelMessage = Empty<7224>;
struct GC_Act_Internal_OpenPanelMessage {
    static constexpr int type = 7225;
    KingdomTask task{};
    Long beginTime{};                   // milliseconds until the next task
    Long buyStartTime{}, buyEndTime{};  // the event's period
    Long cdTime{};                      // milliseconds for which the shop still sells
    void fields(Fields& f) { f(task, beginTime, buyStartTime, buyEndTime, cdTime); }
};
using CG_Act_Internal_ItemNumMessage = Empty<7222>;
struct GC_Act_Internal_ItemNumMessage {  // what the player holds of the things that the task asks for
    static constexpr int type = 7223;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(items); }
};
struct CG_Act_Internal_OptMessage {
    static constexpr int type = 7220;
    enum Operation : int32_t { REFRESH = 1, HAND_IN, TAKE_REWARD };
    int32_t operation = REFRESH, itemCode = 0;
    void fields(Fields& f) { f(operation, itemCode); }
};
struct GC_Act_Internal_OptMessage {
    static constexpr int type = 7221;
    enum Result : int32_t { NEW_TASK = 1, RESTING, DONE };
    int32_t result = 0, groupID = 0, taskID = 0;
    void fields(Fields& f) { f(result, groupID, taskID); }
};
