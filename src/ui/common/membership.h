#pragma once
#include "net/message/vipGift.h"
#include "util/jsUtil.h"

// A platform's membership is sold by the hosting page, with values that the server hands out.
JSUtil::VipOffer offerOf(const GC_Vip_GiftMessage&);

void buyMembership(int target);  // asks for the values, then calls the page; 1 for the player, 2 for a friend
