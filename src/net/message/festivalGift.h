#pragma once
#include "net/wire/message.h"

// The claim of a feast's login gift. Its state comes as GC_Brush_ListMessage.
struct CG_Brush_RewardMessage {
    static constexpr int type = 11238;
    int32_t actId = 0;
    void fields(Fields& f) { f(actId); }
};
struct GC_Brush_RewardMessage {
    static constexpr int type = 11239;
    std::string state{};  // "id:state,id:state"
    int32_t actId = 0;
    void fields(Fields& f) { f(state, actId); }
};
