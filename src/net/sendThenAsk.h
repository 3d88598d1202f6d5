#pragma once
#include "net/serviceManager.h"

// For what costs more the next time: asks for the state that the request makes old, also after a lost answer, which the
// server may have booked. What `rest` holds back, such as `button->off()`, waits until that state is there.
inline void sendThenAsk(const Request& request, const Request& state, Life& life, const std::shared_ptr<void>& rest) {
    const auto ask = [state, rest] { send(state, wholeRun(), {.until = rest}); };
    send(request, life, {.done = ask, .refused = ask});
}
