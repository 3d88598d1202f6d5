#pragma once
#include <string>
#include <string_view>

#include "runtime/textFormat.h"

// The markup that texts use: font (color, size, face), b, i, u, br, p (align), li, a (href), img (src, width, height)
// and entities. What is no such tag is left out, what is no tag at all is text, and blanks and line breaks count as
// they stand.
StyledText readHtml(std::string_view html, const TextFormat& base);

std::string escapeHtml(std::string_view text);         // names and texts of players, wherever they enter markup
std::string withoutLastLetter(std::string_view html);  // its tags stay
