#pragma once
#include "package/writtenTables.h"

// Adds the game-data files that the client reads and nobody wrote. They are made up: their own readers tell which cells
// they look at, and as what.
Tables withMadeUp(Tables written);

// Names each written table whose rows don't end where its reader does.
std::vector<std::string> misread(const Tables& written);
