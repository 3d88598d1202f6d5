/*
 * Declares the festival gift's number and a function that lists a player's gift states as text.
 */
#pragma once
#include "../game.h"

inline constexpr int32_t FESTIVAL_GIFT = 16001;
std::string festivalGiftStates(Player&);  // "id:state,id:state"
