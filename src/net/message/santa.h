/*
 * Lays out Santa's messages: one panel reply shows the whole event, and small replies afterwards
 * renew single parts of it, such as the conditions of a task or the state of a daily reward. The
 * three claims for tasks are answered without any data.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Santa's event: two rewards, and twelve tasks one after the other.

using CG_GET_SANTA_PANELMessage = Empty<3201>;
struct GC_GET_SANTA_PANELMessage {
    static constexpr int type = 3202;
    Long startTime{}, endTime{};
    int32_t num = 0, status = 0, dayStatus = 0, showMapId = 0, showWaveId = 0, taskId = 0, taskStatus = 0;
    std::string taskConds{};
    void fields(Fields& f) {
        f(startTime, endTime, num, status, dayStatus, showMapId, showWaveId, taskId, taskStatus, taskConds);
    }
};
using CG_GET_SANTA_TASKMessage = Empty<3203>;
// Does not name its task, so it has to be read together with the taskId from the panel.
struct GC_GET_SANTA_TASKMessage {
    static constexpr int type = 3204;
    enum Status : int32_t { NONE, UNDER_WAY, FULFILLED };
    std::string conds{};
    int32_t status = 0;
    void fields(Fields& f) { f(conds, status); }
};
using CG_GET_SANTA_TASKREWARDMessage = Empty<3205>;
using GC_GET_SANTA_TASKREWARDMessage = Empty<3206>;
using CG_GET_SANTA_TASKGOLDMessage = Empty<3207>;
using GC_GET_SANTA_TASKGOLDMessage = Empty<3208>;
struct CG_GET_SANTA_TASKCHNAMEMessage {
    static constexpr int type = 3209;
    std::string name{};
    void fields(Fields& f) { f(name); }
};
using GC_GET_SANTA_TASKCHNAMEMessage = Empty<3210>;
using CG_GET_SANTA_SIGNMessage = Empty<3211>;
struct GC_GET_SANTA_SIGNMessage {
    static constexpr int type = 3212;
    enum Status : int32_t { READY = 1, TAKEN };
    int32_t status = 0;
    void fields(Fields& f) { f(status); }
};
using CG_GET_SANTA_DAYREWARDMessage = Empty<3213>;
struct GC_GET_SANTA_DAYREWARDMessage {
    static constexpr int type = 3214;
    // The order is the reverse of GC_GET_SANTA_SIGNMessage::Status: 1 means READY there but TAKEN
    // here, and 2 the other way round.
    enum Status : int32_t { TAKEN = 1, READY };
    int32_t dayStatus = 0;
    void fields(Fields& f) { f(dayStatus); }
};
