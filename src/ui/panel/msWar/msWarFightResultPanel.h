#pragma once
#include <functional>

#include "manager/link/fights.h"

// Says who has won, and goes on once when the window closes. The call is given the sentence, in markup.
void showWarFightResult(const LinkManager::WarFightResult&, std::function<void(const std::string&)> followUp);
