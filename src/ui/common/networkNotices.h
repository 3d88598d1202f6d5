#pragma once
#include "base/life.h"

void showNetworkNotices();  // from now on the player sees errors, refusals and that the game is waiting for an answer

// For what has got lost: asks after this pause, or soon after the game server answers again.
void askLater(Life&, double pause, const Call& ask);
