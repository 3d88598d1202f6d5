#pragma once
#include "../game.h"

// Pushes the offer of a single gift until it is taken. The order `backGift=264` (282, 303, 105) names its window.
void offerComebackGift(Visit&);
