#pragma once
#include <string_view>

// Whether a rule such as "0-9", "a-zA-Z" or "^<>" lets a character into an input line. A rule that begins with "^"
// allows everything but what follows; a later "^" changes sides again, and "\" takes the next character as it is.
bool ruleAllows(std::string_view rule, char32_t character);
