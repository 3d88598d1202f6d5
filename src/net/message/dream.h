#pragma once
#include "net/wire/message.h"

// The dream slot: a spin is bought, then it multiplies gold.

using CG_DREAM_OPENPANELMessage = Empty<13550>;
struct GC_DREAM_OPENPANELMessage {
    static constexpr int type = 13551;
    int32_t state = 0;  // not 0: a spin can be bought
    int32_t spins = 0;
    void fields(Fields& f) { f(state, spins); }
};

struct CG_DREAM_CLICKMessage {
    static constexpr int type = 13552;
    enum Action : int32_t { BUY, SPIN };
    int32_t action = BUY;
    void fields(Fields& f) { f(action); }
};
struct GC_DREAM_CLICKMessage {
    static constexpr int type = 13553;
    int32_t slot = 0;  // 1 to 7
    int32_t eventId = 0;
    void fields(Fields& f) { f(slot, eventId); }
};
