#pragma once
#include <functional>

#include "vo/bagItemVo.h"

// How many of a thing the player sells. Says what one of them brings.
void askSellCount(const BagItemVo&, std::function<void(int)> sell);
