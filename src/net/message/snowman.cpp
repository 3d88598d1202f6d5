#include "net/message/snowman.h"

namespace {
const Layouts<GC_SnowmanPrizeMessage, GC_SNOW_RANK_AWARDMessage> results;
// No window shows the ranking.
const Ignored<GC_SNOW_RANKMessage> unread;
}  // namespace
