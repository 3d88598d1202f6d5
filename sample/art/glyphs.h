#pragma once
#include <optional>

#include "sketch.h"

// Draws the thing that a name speaks of (a coin for "goldIcon"), some 20 units wide for a size of 1; for a name that
// speaks of nothing known, always the same thing.
// In a colour of its own, where one is given or the name ends with a number.
void glyph(Sketch&, std::string_view name, double x, double y, double size, std::optional<Colour> own = {});
