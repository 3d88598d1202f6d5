#include "net/message/marketActive.h"

namespace {
const Ignored<GC_Loading_MarketMessage> unread;  // no screen shows the platform's market
}
