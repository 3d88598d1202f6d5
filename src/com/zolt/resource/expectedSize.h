#pragma once
#include <string_view>

// Says how large a window takes a picture to be. It does nothing for a player; a driver's record keeps the size, and
// the sample's art is drawn to it.
void expectSize(std::string_view symbol, double width, double height);
