#pragma once
#include <vector>

#include "base/prize.h"

struct Player;

std::vector<Prize> wantedBySanta(Player&);  // what a won battle brings for the task that collects things
