#pragma once
#include <optional>
#include <string_view>

#include "film.h"

// The display tree of a package that is a place: a town or a garden with houses to click. None for other packages.
std::optional<Film> drawPlace(std::string_view path);
