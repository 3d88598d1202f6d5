#pragma once
#include "../game.h"

// The store of hero souls shares three requests with the comfort store, under shop type 3.
namespace SoulStoreService {
void open(Visit&);
void exchange(Visit&, int32_t soulId);
void refresh(Visit&);
void tellHeld(Visit&);  // souls, what has been taken, and the heroes of the activity
}  // namespace SoulStoreService
