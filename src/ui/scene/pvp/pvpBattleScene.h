#pragma once
#include "ui/scene/pvp/duel.h"

void showDuel(Duel);  // enters the duel scene, whose packages are in, and replays it there
