#pragma once
#include "net/message/gamble.h"

struct GambleResult {  // what the result window is opened with
    GambleTurn turn;
    bool isCrazy = false;  // and so is the turn that it repeats
};
