#pragma once
#include "ui/scene/pvp/duel.h"

// Opens the result that the type of a fight calls for, and claims what the player has picked up in it.
void showDuelResult(Life& scene, const Duel&);
