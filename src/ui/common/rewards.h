#pragma once
#include <vector>

#include "data/row.h"

// Rewards that the server has granted without a message of their own for each: books them, then shows them.
void parseItem(const std::vector<Prize>&);

void bookRewards(const std::vector<Prize>&);  // for windows that show them later
void showRewards(const std::vector<Prize>&);  // what they are, in one notice
