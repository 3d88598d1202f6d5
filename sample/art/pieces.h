#pragma once
#include <optional>

#include "looks.h"
#include "sketch.h"

// The pieces that windows are made of: frames, buttons, words, cells, bars and icons.
Pixels drawPiece(std::string_view name, const Look&);
bool isKindOfPiece(std::string_view kind);

// For pictures with pieces of the interface in them.
void drawFrame(Sketch&, double x, double y, double width, double height, Colour);
void drawPlate(Sketch&, double x, double y, double width, double height, Colour);
std::optional<Colour> colourOf(std::string_view word);
