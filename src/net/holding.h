#pragma once
#include <memory>

#include "base/life.h"

// All that is asked within holds `guard` until it has been answered, as if it were its `until` (net/answer.h). What the
// handlers of an answer ask holds what their question held: so the new state has come before anything is let go.
void holding(std::shared_ptr<void> guard, const Call& ask);
std::shared_ptr<void> heldNow();  // null: nothing

// What the client asks within by itself, such as news every few minutes, is no deed of the player: should the answer
// get lost, the windows that he looks at stay open.
void unprompted(const Call& ask);
