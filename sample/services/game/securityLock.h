#pragma once
#include "../game.h"

// Whether a protected request may be served. If not, the refusal is in the reply.
bool unlocks(Visit&, const std::string& password);
