#pragma once
#include "../game.h"
#include "net/message/gather.h"

// The feasts that are played with collection items.
inline constexpr int32_t EXCHANGE_FOR_SCORE = 3;
void addCoupletOpenings(Player&, GC_Get_Gather_ListMessage&);
void tellChristmasScore(Visit&);
void exchangeForChristmasScore(Visit&);
