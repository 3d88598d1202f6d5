#pragma once
#include "game.h"

// The sample tells the state of a feature also where nobody has asked for it, and what has been paid before what that
// brought. Servers need not. These orders make its answers those of another one, until they are given with 0:
//   plain=1     leaves out of the answer to a request what answers others, but for what belongs to the player
//   reversed=1  sends the messages of each answer in reverse
void answerAsOtherServersIfOrdered(int request, GameReply&);
