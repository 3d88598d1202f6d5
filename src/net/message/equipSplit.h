#pragma once
#include "net/wire/message.h"

struct GC_Split_EquipMessage {  // a thing in the bag has been broken up
    static constexpr int type = 11015;
    Long id;
    int32_t itemType = 0;
    void fields(Fields& f) { f(id, itemType); }
};
