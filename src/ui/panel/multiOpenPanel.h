#pragma once
#include "vo/bagItemVo.h"

// How many to use at once: gift boxes to open, or universal hero tokens to turn into those of one hero.
void openManyGifts(const BagItemVo& gift);
void exchangeTokens(const BagItemVo& token);
