#pragma once
#include "game.h"

// The sample tells the state of a feature also where nobody has asked for it. Servers need not: `plain=1` lasts until
// `plain=0`, and leaves out of the answer to a request what answers others, but for what belongs to the player.
void leaveOutUnaskedIfOrdered(int request, GameReply&);
