#include "net/message/wishTree.h"

namespace {
const Layouts<GC_WishTree_BuyMessage> results;
const Ignored<GC_WishTree_BuyMessage> unasked;  // no window buys a wish
}  // namespace
