#pragma once
#include "base/prize.h"
#include "ui/panel/giftBoxPanel.h"

// Shows in a window what a claim has brought. The server has booked it.
void showReceived(const std::vector<Prize>&, GiftTitle = GiftTitle::prize);
void showReceivedGift(int giftId);
