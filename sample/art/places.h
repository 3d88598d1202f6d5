#pragma once
#include <optional>
#include <string_view>

#include "film.h"

// The display tree of a package that is one: a town or a garden with houses to click, or a moving face of the chat.
// None for other packages.
std::optional<Film> drawTree(std::string_view path);
