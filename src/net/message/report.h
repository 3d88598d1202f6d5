#pragma once
#include "net/wire/message.h"

// Usage reports, sent past the line of requests; nobody reads an answer.
struct CG_Guid_LogMessage {
    static constexpr int type = 22004;
    int32_t step = 0, position = 0;
    void fields(Fields& f) { f(step, position); }
};
struct CG_Open_Panel_LogMessage {
    static constexpr int type = 22005;
    int32_t panelId = 0;
    void fields(Fields& f) { f(panelId); }
};
