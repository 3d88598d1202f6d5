#pragma once
#include <string_view>

// Says how large a window takes a picture to be. It does nothing for a player; a driver's record keeps the size, and
// the sample's art is drawn to it.
void expectSize(std::string_view symbol, double width, double height);

// The same for what a picture serves as. A blank button or tab gets its words from another picture or from a text.
enum class PictureUse { button, blankButton, tab, blankTab, word, frame };
void expectUse(std::string_view symbol, PictureUse);
