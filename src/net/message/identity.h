#pragma once
#include "net/wire/message.h"

// The limit on play time: a long session earns less, and in the end nothing. A reply that is its result code
// alone says that there is no limit.
struct CG_Identity_VerifyMessage {  // the hosting page has checked who plays
    static constexpr int type = 19000;
    std::string value;
    void fields(Fields& f) { f(value); }
};
struct GC_Identity_VerifyMessage {
    static constexpr int type = 19003;
    int32_t incomeRate = 100;  // percent
    bool isLimited = false;
    void fields(Fields&);
};

using CG_Identity_Local_VerifyMessage = Empty<19001>;
struct GC_Identity_Local_VerifyMessage {
    static constexpr int type = 19002;
    int32_t incomeRate = 100;  // percent
    std::string text;          // "": nothing to tell the player
    bool mayClose = false;
    void fields(Fields&);
};
