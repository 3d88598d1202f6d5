#pragma once
#include "net/wire/message.h"

// The tutorial: the server keeps the step that was reached and says which one comes next.
struct CG_GuidMessage {
    static constexpr int type = 22000;
    int32_t step = 0;
    void fields(Fields& f) { f(step); }
};
struct GC_GuidMessage {
    static constexpr int type = 22001;
    int32_t nextStep = 0;
    void fields(Fields& f) { f(nextStep); }
};
struct GC_Guid_TriggerMessage {
    static constexpr int type = 22002;
    int32_t nextStep = 0;
    void fields(Fields& f) { f(nextStep); }
};
