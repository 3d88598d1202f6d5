#pragma once
#include <string_view>

#include "film.h"
#include "looks.h"

// A picture file of its own, by its path: portraits, things, maps, and what ships with the program.
Pixels drawFile(std::string_view path, const Looks&);

// The display tree of a package that is one: a town with houses to click. None for other packages.
std::optional<Film> drawPlace(std::string_view path, const Looks&);
