#pragma once
#include "net/wire/message.h"

// Gold ends a wait at once.
struct CG_Reduce_CDMessage {
    static constexpr int type = 10907;
    int32_t kind = 0;  // see ConstantType.CD_UP_TYPE_TU_FEI and its like
    void fields(Fields& f) { f(kind); }
};
using GC_Reduce_CDMessage = Empty<10908>;
