#pragma once
#include "net/wire/message.h"

// Gift items are given to another player, for points of love.

struct CG_Act_BuySend_SendMessage {
    static constexpr int type = 7090;
    std::string receiver{};  // his id
    int32_t itemType = 3, itemId = 0, count = 1;
    void fields(Fields& f) { f(receiver, itemType, itemId, count); }
};
struct GC_Act_BuySend_SendMessage {
    static constexpr int type = 7091;
    int32_t love = 0;  // points won
    void fields(Fields& f) { f(love); }
};
