#pragma once
#include <vector>

#include "base/long.h"

// A hero has gone. He leaves his tower and the roster, and what he wore is free again.
void dropHero(const Long& heroId);

// For the reply that takes them, fired or used up as material: no list of heroes ever removes anybody. But those who
// had a bond with them lose its bonus, and that only the list says.
void dropHeroes(const std::vector<Long>& heroIds);

// Whether the player may give up so many: he must keep one, and is told so.
bool mayDropHeroes(size_t count);
