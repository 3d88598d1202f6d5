#include "net/message/vipGift.h"

namespace {

// Until its window is built.
const Ignored<GC_Vip_Hero_InfoMessage> awaited;
}  // namespace
