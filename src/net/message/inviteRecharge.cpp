#include "net/message/inviteRecharge.h"

namespace {
const Ignored<GC_Act_PyramidSelling_BuyMessage> unread;  // the shop's own reply has told of the purchase
}
