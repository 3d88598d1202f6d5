#pragma once
#include <limits>

#include "net/message/workShapes.h"

struct ArtifactGift {
    int32_t giftId, from, below;  // levels
    static constexpr int32_t NO_END = std::numeric_limits<int32_t>::max();
};
inline constexpr ArtifactGift ARTIFACT_GIFTS[]{
    {5573, 30, 70}, {5574, 70, 100}, {5575, 100, 130}, {5576, 130, ArtifactGift::NO_END}};

// One gift for the highest artifact level. The state is 1 once it has been received.
using CG_GOD_BAKC_PANELMessage = Empty<19954>;
using GC_GOD_BAKC_PANELMessage = AboutNumber<19952>;
using CG_GOD_BAKC_REWARDMessage = Empty<19953>;
using GC_GOD_BAKC_REWARDMessage = AboutNumber<19955>;
