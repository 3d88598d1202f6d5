#pragma once
#include <string>
#include <string_view>

#include "util/stringUtil.h"

// What hover texts are put together from. A key is one of the language dictionary.
namespace tip {

inline constexpr std::string_view LABEL = "#f0bd48", WHITE = "#FFFFFF", GREEN = "#00FF00", RED = "#FF0000";

std::string label(std::string_view key, std::string_view breaks = {});  // the text of the key, behind line breaks
std::string line(std::string_view key, const Value&);                // on a line of its own: the label, then the value
std::string described(std::string_view name, std::string_view des);  // what a thing is called, and what it is
std::string redLine(std::string_view key);                           // a hint in place of a value
std::string figure(const Value&, std::string_view more = {});        // in the typeface of figures
std::string gain(double amount, bool showLoss = false);              // " +5" in green; a loss in red, if that is wanted
std::string pair(std::string_view label, std::string_view labelColour, const Value&, std::string_view valueColour);
std::string stars(int level);  // one to ten; the second ten begin anew and wear another colour

}  // namespace tip
