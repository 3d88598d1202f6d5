#pragma once
#include "net/wire/message.h"

// The beacon tower of the main town: a few gifts a day, with a wait between them.
template <int Type>
struct BeaconState {
    static constexpr int type = Type;
    int32_t usedClaims = 0;
    Long wait{};  // milliseconds until the next claim
    void fields(Fields& f) { f(usedClaims, wait); }
};
using CG_Beacon_OpenMessage = Empty<9167>;
using GC_Beacon_OpenMessage = BeaconState<9168>;
using CG_Beacon_RewardMessage = Empty<9169>;
using GC_Beacon_RewardMessage = BeaconState<9170>;
