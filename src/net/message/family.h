#pragma once
#include "net/wire/message.h"

using CG_FamilyStronghold_IsFamilyMessage = Empty<9211>;
struct GC_FamilyStronghold_IsFamilyMessage {
    static constexpr int type = 9212;
    bool isMember = false;
    void fields(Fields& f) { f(isMember); }
};
