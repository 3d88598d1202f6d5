#pragma once
#include <string_view>

#include "base/life.h"
#include "vo/bagItemVo.h"

// Asks before something is paid with an item: a message, the item, and how many of it.
void confirmCost(std::string_view messageHtml, std::string_view cost, const BagItemVo&, Call ok, Call cancel = {});
