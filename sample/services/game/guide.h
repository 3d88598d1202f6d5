#pragma once
#include "../game.h"

void guideGoesOn(Visit&);  // what the tutorial asked for has been done: its next step follows
