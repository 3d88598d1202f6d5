#pragma once
#include <vector>

#include "base/long.h"

// The server has taken a hero away: fired, or used up as material. He leaves his tower and the roster, and what he wore
// is free again. No list of heroes ever removes anybody, so the reply's handler must.
void dropHero(const Long& heroId);
void dropHeroes(const std::vector<Long>& heroIds);
