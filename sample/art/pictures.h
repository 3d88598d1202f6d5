#pragma once
#include <string_view>

#include "looks.h"
#include "sketch.h"

// A picture file of its own, by its path: portraits, things, maps, and what ships with the program.
Pixels drawFile(std::string_view path, const Looks&);
std::string inputsOfFile(std::string_view path, const Looks&);  // the rows that it is drawn from
