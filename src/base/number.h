#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// What every table, message and text means by whole numbers and reals. The locale never takes part: a Vietnamese one
// would read "2.5" as 2.

int32_t toInt(double);  // cut toward zero, wrapped to 32 bits; no number and infinity give 0
uint32_t toUint(double);

double toReal(std::string_view);  // blanks around it allowed; "" is 0, text that is no number is NaN
int32_t toInt(std::string_view);
uint32_t toUint(std::string_view);

std::string numberText(double);  // the shortest decimal text that reads back: 12, 12.5
