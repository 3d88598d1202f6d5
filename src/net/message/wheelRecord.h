#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

struct WheelRecord {  // what somebody has won
    std::string text{};
    Prize prize{};  // of kind 0: the text says it all
    void fields(Fields& f) { f(text, prize); }
};
