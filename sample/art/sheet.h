#pragma once
#include "wishes.h"

// One picture of all that fits the patterns.
void sheet(const Wishes&, const Looks&, const std::string& file, const std::vector<std::string>& patterns);
