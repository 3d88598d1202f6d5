#pragma once
#include <string>

#include "base/life.h"

// Asks before a star is bought in one go, unless the player has ticked that question off.
void askHorseOneKey(std::string html, Call action);
