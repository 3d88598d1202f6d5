#pragma once
#include "net/serviceManager.h"

// For a claim in a window that may have stood open into a new day: what it shows is asked for again if that is refused.
//     send(CG_DO_PUNCHMessage{day}, sceneLife(), elseAsk(CG_PUNCH_INFOMessage{}));
inline Answer elseAsk(const Request& state) {
    return {.refused = [state] { send(state); }};
}
