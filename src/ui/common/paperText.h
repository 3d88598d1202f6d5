#pragma once
#include <string>

// A text with coloured words as it can be read on a light ground: bright letters are chosen for a dark one.
std::string onPaper(std::string_view html);
