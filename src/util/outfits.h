#pragma once
#include "net/changesInOrder.h"

inline ChangesInOrder Outfits;  // which equipment, horse and legend item each hero has
