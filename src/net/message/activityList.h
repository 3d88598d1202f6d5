#pragma once
#include "net/wire/message.h"

// The activities that are on, each with an icon.
using CG_Get_Act_Type_ListMessage = Empty<11200>;
struct GC_Get_Act_Type_ListMessage {
    static constexpr int type = 11201;
    struct Activity {
        int32_t id = 0, status = 0;
        Long millisecondsLeft;
        void fields(Fields& f) { f(id, status, millisecondsLeft); }
    };
    std::vector<Activity> activities;
    void fields(Fields& f) { f(activities); }
};
