#pragma once
#include "net/wire/message.h"

struct CG_Rob_InfoMessage {  // what the robbers of food are up to
    static constexpr int type = 11206;
    int32_t kind = 1, target = 0;
    void fields(Fields& f) { f(kind, target); }
};
