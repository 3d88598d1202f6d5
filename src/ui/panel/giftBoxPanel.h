#pragma once
#include <vector>

#include "vo/bagItemVo.h"

enum class GiftTitle { giftBox, robFood, prize };
void showGiftBox(std::vector<BagItemVo>, GiftTitle = GiftTitle::giftBox);  // a window with what has been received
