#pragma once
#include "net/message/towers.h"

// Where the player stands in the hero tower: its door, its floors and its exchange all go by this.
inline HeroTowerState HeroTowerData;
