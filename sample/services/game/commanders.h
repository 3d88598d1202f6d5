#pragma once
#include "../world.h"

std::vector<int32_t> soldierKindsOf(Player&);  // the codes of those that he has activated
