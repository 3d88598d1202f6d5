#pragma once
#include "base/life.h"

// What most screens need of time. The game's frame drives it all: see GameTimer for ticks, GameTween and tween() for
// movement.
void after(Life&, double milliseconds, Call);  // once
void dueIn(Life&, double milliseconds, Call);  // for what the server has set: it comes while the machine sleeps
void everyFrame(Life&, Call);                  // in every frame from the next on

void resetFrameServices();  // nothing pending, as at the start of the program
